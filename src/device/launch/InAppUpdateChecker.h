#pragma once
#include "device/launch/IInAppUpdateChecker.h"
#include "engine/tasks/Cancellation.h"
#include "engine/tasks/Task.h"
#include "framework/contracts/AbTests.h"
#include "framework/startup/IInitializableService.h"

namespace Tambrel {

struct InAppUpdateAbTestData : IAbTestData {
    static void Describe(Engine::Describer<InAppUpdateAbTestData>& type);

    bool IsSoftUpdateEnabled = false;                // a newer version may be offered
    std::optional<std::string> ForcedUpdateVersion;  // older ones don't start once the store has this one
};

// Holds the start-up while the player is offered the newer version that the store's page tells of. Without a page in
// ServerSettings, without a network or without an answer, the game just starts.
class InAppUpdateChecker final : public IInAppUpdateChecker, public IInitializableService {
public:
    static constexpr const char* LastSoftUpdateDateKey = "lastSoftUpdateDate";
    static constexpr const char* HeaderText = "Update your app";
    static constexpr const char* MessageText = "Please update your app to enjoy latest features!";
    static constexpr const char* UpdateButtonText = "Update now";
    static constexpr const char* SkipButtonText = "Remind later";
    static constexpr const char* VersionPattern = R"(\d{1,3}\.\d{1,3}\.\d{1,3})";
    static constexpr int SoftUpdateCooldown = 7;  // days

    static std::string AppInfoUrl() { return AppUpdateUrl() + "&hl=en"; }
    static std::string AppUpdateUrl();
    static std::string VersionSearchPattern() { return R"(\[\[\[")" + std::string(VersionPattern) + R"("\]\])"; }
    static std::optional<std::string> GetVersion(const std::string& page);

    static void Describe(Engine::Describer<InAppUpdateChecker>& type);
    ~InAppUpdateChecker() override { closing.Cancel(); }

    void InitializeService(IServiceContainer& container, OnComplete onComplete, OnError onError) override;
    void CheckForUpdates(Engine::Delegate<bool> callback = nullptr) override;

private:
    static Engine::Task<std::optional<std::string>> CheckStoreVersion(Engine::CancellationSignal signal);
    Engine::Task<> Check(Engine::CancellationSignal signal);
    void ShowUpdatePopup();
    void Update();
    void GoOn();
    Engine::Delegate<> OnMainThread(void (InAppUpdateChecker::*action)());

    Engine::Delegate<bool> callback;
    InAppUpdateAbTestData inAppUpdateAbTestData;
    bool isForcedUpdate = false;
    Engine::CancellationSource closing;
};

}  // namespace Tambrel
