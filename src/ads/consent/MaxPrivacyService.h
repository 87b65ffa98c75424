#pragma once
#include "ads/LaterCalls.h"
#include "ads/mediation/IMediationSdk.h"
#include "framework/contracts/Privacy.h"
#include "framework/singletons/SingletonBehaviour.h"
#include "framework/startup/IInitializableService.h"

namespace Ads {

ENGINE_ENUM(PrivacyPluginResponse, int, None = 0, AppInitializationAvailable = 1)

// Settles consent before any ad loads or any report leaves. It starts the mediation SDK, lets its window (the CMP) ask
// a player in the consent region once, and tells the answer to the classes that XqMaxSettings names.
//
// The start-up waits for the player, but not for ever for the SDK: without its word nobody gets consent in this run.
class MaxPrivacyService final : public Tambrel::SingletonBehaviour<MaxPrivacyService>,
                                public Tambrel::IPrivacyManager,
                                public Tambrel::IInitializableService {
public:
    static void Describe(Engine::Describer<MaxPrivacyService>& type);

    static constexpr const char* GetVendorIdMethodName = "GetVendorId";
    static constexpr const char* SetUserConsentMethodName = "SetUserConsent";

    static void DisableEngineAnalyticsOnLoad();  // until consent is settled

    void InitializeService(Tambrel::IServiceContainer& container, OnComplete onComplete, OnError onError) override;
    void Initialize(Engine::Delegate<PrivacyPluginResponse> initializeCallback);

    UserGeography ConsentFlowUserGeography() const { return geography; }
    bool IsCmpAvailableForUser() const { return geography == UserGeography::ConsentRegion; }
    bool NeedToShowCMPWindowOnStart() const { return IsCmpAvailableForUser() && !IsFirstCmpPopupShown(); }
    bool IsFirstCmpPopupShown() const;  // in any run
    void SetFirstCmpPopupShown(bool isShown);

    void ShowCmpWindow();
    void ShowCmpWindowFromSettings();

    // Each class hears what the player said about its vendor; with the override, that all is allowed.
    void SetUserConsent(bool overrideConsent);
    void LogVendorConsentStatus(int vendorId) const;

private:
    void ConfigureSdks() const;
    void OnSdkStarted(const MediationConfiguration& configuration);
    void OnSdkSilent();
    void OnCmpShowCallback(const std::optional<MediationError>& error);
    void OnWindowClosed(const std::optional<MediationError>& error);
    void Settle(bool overrideConsent);
    void ContinueStart();
    void TellConsentClasses(const std::function<bool(const Engine::Class&)>& consentOf) const;
    bool IsVendorAllowed(const Engine::Class& type) const;

    static constexpr float sdkPatienceSeconds = 10;
    UserGeography geography = UserGeography::Undetermined;
    Engine::Delegate<PrivacyPluginResponse> onInitCallback;  // until it was called
    bool isWaitingForSdk = false;
    bool isShowingFromSettings = false;
    bool isUserConsentGranted = false;  // the window of the start has been answered, whichever way
    Engine::Subscription sdkStarted;
    LaterCalls later;
};

}  // namespace Ads
