#pragma once
#include "ads/LaterCalls.h"
#include "framework/contracts/AbTests.h"
#include "framework/contracts/Privacy.h"
#include "framework/startup/IInitializableService.h"

namespace Ads {

// The system's own question whether the player may be tracked. This platform never asks it, so the start settles at
// once on NotDetermined.
class AtTrackingManager final : public Tambrel::IAtTrackingManager, public Tambrel::IInitializableService {
public:
    using Status = Tambrel::UserAuthorizationStatus;

    static void Describe(Engine::Describer<AtTrackingManager>& type);
    static IAtTrackingManager& Instance();  // before the start-up has come to it, a spare one

    static Engine::Event<>& BeforeAuthorizationRequestStarted();
    static Engine::Event<Status>& OnAuthorizationRequestDone();
    static Engine::Event<Status>& OnAuthorizationStatusChange();

    static void RequestTrackingAuthorization() {}
    static void OnGetConversionData(Status status);  // the system's answer comes in here

    void InitializeService(Tambrel::IServiceContainer& container, OnComplete onComplete, OnError onError) override;
    void Initialize(Engine::Delegate<> onComplete) override;

    Status AuthorizationStatus() const override { return currentStatus.value_or(Status::NotDetermined); }
    void SetAuthorizationStatus(Status status);
    bool IsIDFAAvailable() const { return AuthorizationStatus() == Status::Authorized; }

private:
    std::optional<Status> currentStatus;
    Tambrel::AbTestPopupData abTestPopupData;
    Engine::Subscription requestDone;
    LaterCalls later;
};

}  // namespace Ads
