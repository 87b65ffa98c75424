#include "device/launch/InAppUpdateChecker.h"

#include "device/ServerSettings.h"
#include "device/TargetSettings.h"
#include "device/activity/XqActivity.h"
#include "device/launch/StartUpAbTestData.h"
#include "engine/app/Application.h"
#include "engine/core/TextPattern.h"
#include "engine/tasks/MainThread.h"
#include "engine/tasks/Waiting.h"
#include "engine/web/WebAddress.h"
#include "engine/web/WebRequest.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/services/Services.h"
#include "framework/startup/InitQueueService.h"
#include "framework/state/CustomPrefs.h"
#include "framework/utilities/ExtendedVersion.h"

using namespace Engine;

namespace Tambrel {

namespace {

// Two to four numbers; 1.2 is lower than 1.2.0.
std::optional<std::vector<int>> ReadAppVersion(const std::optional<std::string>& text, const std::string& whose) {
    if (!text) return std::nullopt;
    const std::optional<ExtendedVersion> version = ExtendedVersion::Parse(*text);
    if (version && version->Numbers().size() >= 2 && version->Numbers().size() <= 4) return version->Numbers();
    Log::Warning("The " + whose + " version \"" + *text + "\" is none, and no update is asked for by it.");
    return std::nullopt;
}

// A date that lies as far ahead was stored while the clock was wrong, and says nothing.
bool IsSoftUpdateOffered() {
    constexpr const char* key = InAppUpdateChecker::LastSoftUpdateDateKey;
    if (!CustomPrefs::HasKey(key)) return true;
    const TimeSpan passed = DateTime::Now() - CustomPrefs::GetDateTime(key);
    return std::chrono::abs(passed) >= std::chrono::days(InAppUpdateChecker::SoftUpdateCooldown);
}

}  // namespace

void InAppUpdateAbTestData::Describe(Describer<InAppUpdateAbTestData>& type) {
    type.Base<IAbTestData>();
    ENGINE_FIELDS(InAppUpdateAbTestData, IsSoftUpdateEnabled, ForcedUpdateVersion);
}
ENGINE_REGISTER(InAppUpdateAbTestData);

void InAppUpdateChecker::Describe(Describer<InAppUpdateChecker>& type) {
    InitQueueService<IInAppUpdateChecker>(type, 3);
}
ENGINE_REGISTER(InAppUpdateChecker);

std::string InAppUpdateChecker::AppUpdateUrl() {
    std::string page = ServerSettings::Instance().storePage;
    page.erase(page.find_last_not_of('/') + 1);
    if (std::ranges::count(page, '/') == 2) page += "/store/apps/details";  // only the server was named
    return page + "?id=" + EscapeForAddress(TargetSettings::ApplicationIdentifier());
}

std::optional<std::string> InAppUpdateChecker::GetVersion(const std::string& page) {
    const auto array = TextPattern(VersionSearchPattern()).FirstIn(page);
    if (!array) return std::nullopt;
    return TextPattern(VersionPattern).FirstIn(array->Text())->Text();
}

void InAppUpdateChecker::InitializeService(IServiceContainer&, OnComplete onComplete, OnError onError) {
    inAppUpdateAbTestData = StartUpAbTestData<InAppUpdateAbTestData>(Services::AbTestService());
    CheckForUpdates([this, onComplete, onError](bool mayGoOn) {
        mayGoOn ? onComplete() : onError(*this, InitializationStatus::Failed);
    });
}

void InAppUpdateChecker::CheckForUpdates(Delegate<bool> whenChecked) {
    callback = std::move(whenChecked);
    const bool canAsk =
        !ServerSettings::Instance().storePage.empty() && Application::Reachability() != Engine::Reachability::None;
    if (canAsk) Check(closing.Signal());
    else GoOn();
}

Task<> InAppUpdateChecker::Check(CancellationSignal signal) {
    const std::optional<std::string> inStore = co_await CheckStoreVersion(signal);
    if (signal.IsCancelled()) co_return;  // this is gone

    const auto storeVersion = ReadAppVersion(inStore, "store's");
    const auto forcedUpdateVersion = ReadAppVersion(inAppUpdateAbTestData.ForcedUpdateVersion, "forced");
    const auto appVersion = ReadAppVersion(TargetSettings::VersionName(), "running");
    const bool isOutdated = appVersion && storeVersion && *appVersion < *storeVersion;
    isForcedUpdate = isOutdated && forcedUpdateVersion && *appVersion < *forcedUpdateVersion &&
                     *forcedUpdateVersion <= *storeVersion;
    if (isForcedUpdate || (isOutdated && inAppUpdateAbTestData.IsSoftUpdateEnabled && IsSoftUpdateOffered())) {
        ShowUpdatePopup();
    } else {
        GoOn();
    }
}

Task<std::optional<std::string>> InAppUpdateChecker::CheckStoreVersion(CancellationSignal signal) {
    constexpr float timeOutSeconds = 15, pollingSeconds = 0.25f;
    WebRequest request = WebRequest::Get(AppInfoUrl());
    request.SetTimeOut(timeOutSeconds);
    try {
        request.Send();
        while (!request.IsDone()) co_await Delay(pollingSeconds, signal);
    } catch (const Error& error) {
        if (!signal.IsCancelled()) Log::Warning(std::string("The store's page can't be asked: ") + error.what());
        CustomDebug::Log("[InAppUpdateChecker - CheckVersion] request aborted");
        co_return std::nullopt;
    }
    if (!request.ErrorText().empty()) {
        Log::Warning("The store's page can't be read. " + request.ErrorText());
        co_return std::nullopt;
    }
    co_return GetVersion(request.Body());
}

void InAppUpdateChecker::ShowUpdatePopup() {
    using Index = XqAndroidButtonOnPopup::ButtonIndex;
    std::vector<XqAndroidButtonOnPopup> buttons;
    if (!isForcedUpdate) {
        CustomPrefs::SetDateTime(LastSoftUpdateDateKey, DateTime::Now());
        buttons.push_back({SkipButtonText, OnMainThread(&InAppUpdateChecker::GoOn), Index::Neutral});
    }
    buttons.push_back({UpdateButtonText, OnMainThread(&InAppUpdateChecker::Update), Index::Positive});
    XqActivity::ShowPopup(HeaderText, MessageText, false, buttons, true);
}

// Who comes back from the store without the update finds the popup again.
void InAppUpdateChecker::Update() {
    Application::OpenAddress(AppUpdateUrl());
    ShowUpdatePopup();
}

void InAppUpdateChecker::GoOn() { std::exchange(callback, nullptr)(true); }

// The dialog answers on the plug-in's thread.
Delegate<> InAppUpdateChecker::OnMainThread(void (InAppUpdateChecker::*action)()) {
    return [this, action, signal = closing.Signal()] {
        MainThread::Post([this, action, signal] {
            if (!signal.IsCancelled()) (this->*action)();
        });
    };
}

}  // namespace Tambrel
