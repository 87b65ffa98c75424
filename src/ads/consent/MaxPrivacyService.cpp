/*
 * Starts the mediation SDK, settles the player's consent and only then lets the game's start go
 * on. Initialize waits for the SDK with a time limit, and OnSdkStarted and OnSdkSilent compete for
 * the same flag, so one of them acts. A started SDK leads to the consent window or straight to
 * Settle, which tells the listed consent classes and calls the start callback. A silent SDK leads
 * to a refusal for all of them, and the start still continues.
 */
#include "ads/consent/MaxPrivacyService.h"

#include "ads/AdvertisingAbTestData.h"
#include "ads/mediation/MaxUtils.h"
#include "ads/mediation/XqMaxSettings.h"
#include "device/identity/IAdvertisingIdentifier.h"
#include "engine/app/EngineAnalytics.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/text/Format.h"
#include "framework/contracts/ConsentApiClassAttribute.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/services/Services.h"
#include "framework/startup/InitQueueService.h"
#include "framework/state/CustomPrefs.h"

using namespace Engine;
using namespace Tambrel;

namespace Ads {

namespace {

// The player's saved state lies under this key, so changing the text would forget that the window
// was shown.
constexpr const char* firstCmpPopupShownKey = "[max] isFirstCmpPopupShown";

// The value is never read; initializing it is what registers the call that runs before the first
// scene.
[[maybe_unused]] const bool isSilencedOnLoad =
    Run::BeforeFirstScene(0, "MaxPrivacyService", &MaxPrivacyService::DisableEngineAnalyticsOnLoad);

IMediationSdk& Mediation() { return Services::GetRequiredService<IMediationSdk>(); }

const char* TrueOrFalse(bool value) { return value ? "True" : "False"; }

// An empty list, when there is no test service or no such data, means that no keywords are set.
std::vector<std::string> WaterfallKeywords() {
    IAbTestService* abTests = Services::AbTestService();
    if (!abTests) return {};
    try {
        return abTests->GetTestData<IInGameAdvertisingAbTestData>().maxWaterfallKeywords;
    } catch (const KeyMissing&) {
        return {};  // a game without such values
    }
}

}  // namespace

void MaxPrivacyService::Describe(Describer<MaxPrivacyService>& type) {
    type.Base<SingletonBehaviour>();
    InitQueueService<IPrivacyManager, IAdvertisingIdentifier>(type, -150);
}
ENGINE_REGISTER(MaxPrivacyService);

// Keeps engine analytics off from the beginning until Settle turns it on.
void MaxPrivacyService::DisableEngineAnalyticsOnLoad() { EngineAnalytics::isEnabled = false; }

bool MaxPrivacyService::IsFirstCmpPopupShown() const { return CustomPrefs::GetBool(firstCmpPopupShownKey); }
void MaxPrivacyService::SetFirstCmpPopupShown(bool isShown) { CustomPrefs::SetBool(firstCmpPopupShownKey, isShown); }

void MaxPrivacyService::InitializeService(IServiceContainer&, OnComplete onComplete, OnError onError) {
    CustomDebug::Log("[max.privacy] initialize");
    Initialize([this, onComplete, onError](PrivacyPluginResponse response) {
        // ContinueStart sends this response after a silent SDK as well, so a timeout completes the
        // service and doesn't fail it.
        if (response == PrivacyPluginResponse::AppInitializationAvailable) onComplete();
        else onError(*this, InitializationStatus::Failed);
    });
}

void MaxPrivacyService::Initialize(Delegate<PrivacyPluginResponse> initializeCallback) {
    onInitCallback = std::move(initializeCallback);
    // The flag and the subscription stand before Start, so an SDK that reports at once is not
    // missed.
    isWaitingForSdk = true;
    sdkStarted = Mediation().started.Subscribe([this](const MediationConfiguration& configuration) {
        // The configuration is copied into the call, because the reference may be gone by the time
        // the main thread runs it.
        later.OnMainThread([this, configuration] { OnSdkStarted(configuration); });
    });
    // Counted in real time, so a paused or slowed game doesn't lengthen the wait.
    later.AfterRealTime(sdkPatienceSeconds, {this, &MaxPrivacyService::OnSdkSilent});

    // Data options and keywords are set before Start, so they are in place when the SDK begins.
    ConfigureSdks();
    MaxUtils::Initialize();
    Mediation().SetSdkKey(XqMaxSettings::Instance().SdkKey);
    Mediation().Start();
}

void MaxPrivacyService::ConfigureSdks() const {
    if (XqMaxSettings::IsAdapterEnabled("FacebookAdapter")) {
        auto& social = Services::GetRequiredService<ISocialAdsSdk>();
        // With the mode off, an empty list is still passed, so the SDK is told either way.
        if (XqMaxSettings::Instance().IsLduModeEnabled) social.SetDataProcessingOptions({"LDU"}, 1, 1000);
        else social.SetDataProcessingOptions({});
    }
    if (const auto keywords = WaterfallKeywords(); !keywords.empty()) Mediation().SetTargetingKeywords(keywords);
}

void MaxPrivacyService::OnSdkStarted(const MediationConfiguration& configuration) {
    // Whoever comes first clears the flag. A start after the time limit, or a second report, ends
    // here.
    if (!std::exchange(isWaitingForSdk, false)) return;
    CustomDebug::Log("[max.privacy] SDK initialized. Config: " + ToJsonText(configuration));
    geography = configuration.geography;
    if (NeedToShowCMPWindowOnStart()) return ShowCmpWindow();
    // UserGeography::Other makes consent count as given for each class without asking about
    // vendors; other regions go by the vendor answers.
    later.NextFrame([this] { Settle(geography == UserGeography::Other); });
}

void MaxPrivacyService::OnSdkSilent() {
    if (!std::exchange(isWaitingForSdk, false)) return;
    Log::Warning("[max.privacy] The SDK has not started. The game goes on without consent.");
    // This path goes around Settle, so engine analytics is not turned on here.
    TellConsentClasses([](const Class&) { return false; });
    ContinueStart();
}

void MaxPrivacyService::ShowCmpWindow() {
    CustomDebug::LogFormat("[max.privacy] Show cmp for existing user. Has supported cmp {0}",
                           TrueOrFalse(Mediation().HasConsentWindow()));
    Mediation().ShowConsentWindow({this, &MaxPrivacyService::OnCmpShowCallback});
}

void MaxPrivacyService::ShowCmpWindowFromSettings() {
    // Set before the window opens, because OnWindowClosed reads and clears it to tell this case
    // from the start.
    isShowingFromSettings = true;
    ShowCmpWindow();
}

void MaxPrivacyService::OnCmpShowCallback(const std::optional<MediationError>& error) {
    // Waits a frame, so the work is done outside the SDK's own callback, with a copy of the error.
    later.NextFrame([this, error] { OnWindowClosed(error); });
}

void MaxPrivacyService::OnWindowClosed(const std::optional<MediationError>& error) {
    const bool isFromSettings = std::exchange(isShowingFromSettings, false);
    // The flag marks that a window at the start has closed without an error, whatever the player
    // chose. The first such closing sets it and goes on; a repeated one returns. Closings from
    // settings or with an error leave it alone.
    if (!isFromSettings && !error && std::exchange(isUserConsentGranted, true)) return;
    CustomDebug::LogFormat("[max.privacy] CMP show callback{0}. Error: {1}", isFromSettings ? " from settings" : "",
                           ToJsonText(error));
    // After an error at the start the player is asked again next time.
    if (isFromSettings || !error) SetFirstCmpPopupShown(true);
    Settle(false);
}

// The consent classes are told before ContinueStart, so what starts afterwards finds their consent
// already set.
void MaxPrivacyService::Settle(bool overrideConsent) {
    EngineAnalytics::isEnabled = true;
    SetUserConsent(overrideConsent);
    ContinueStart();
}

void MaxPrivacyService::ContinueStart() {
    // The callback is taken out before the call, so one start is answered once at most, even if
    // the call leads back here.
    std::exchange(onInitCallback, nullptr)(PrivacyPluginResponse::AppInitializationAvailable);
}

void MaxPrivacyService::SetUserConsent(bool overrideConsent) {
    TellConsentClasses([&](const Class& type) { return overrideConsent || IsVendorAllowed(type); });
}

// Goes through the class names from the settings and passes each class its own answer. A class
// that fails is skipped and the others still get theirs.
void MaxPrivacyService::TellConsentClasses(const std::function<bool(const Class&)>& consentOf) const {
    CustomDebug::Log("[service.privacy] SetUserConsent.");
    for (const std::string& name : XqMaxSettings::Instance().ConsentApiClasses) {
        const Class* type = Class::Find(name);
        // A name without a class is passed over silently, so the list may name SDKs that this
        // build doesn't contain.
        if (!type) continue;
        // Asked before the mark is checked, which is why IsVendorAllowed copes with a missing mark
        // itself.
        const bool consent = consentOf(*type);
        const auto* api = type->FindMark<ConsentApiClassAttribute>();
        if (!api || !api->SetUserConsent) {
            Log::Error("Class " + type->Name() + " does not implement static method " + SetUserConsentMethodName);
            continue;
        }
        api->SetUserConsent(consent);
        Log::Info(Format("[service.privacy] SetUserConsent classType:{0} parameters:{1}", type->FullName(),
                         TrueOrFalse(consent)));
    }
    CustomDebug::Log("[service.privacy] SetUserConsent End");
}

bool MaxPrivacyService::IsVendorAllowed(const Class& type) const {
    const auto* api = type.FindMark<ConsentApiClassAttribute>();
    const std::string vendorId = api && api->GetVendorId ? api->GetVendorId() : "";
    Log::Info(Format("[service.privacy] SetUserConsent classType:{0} vendorId:{1}", type.FullName(), vendorId));
    // Without an id there is nothing to ask the window about, so the answer is no.
    if (vendorId.empty()) {
        Log::Info("Class " + type.Name() + " does not implement vendorID");
        return false;
    }
    // The window knows vendors by numbers only. One with another kind of id is none that it asks about.
    const std::optional<int64_t> number = ParseInteger(vendorId);
    // For example, "3000000000" is a number but too large for a 32-bit int, so it gets true here,
    // while "12" goes on to the question below.
    if (!number || !std::in_range<int>(*number)) return true;
    // A vendor whose consent the SDK doesn't know counts as refused.
    return Mediation().ConsentForVendor(static_cast<int>(*number)).value_or(false);
}

void MaxPrivacyService::LogVendorConsentStatus(int vendorId) const {
    const std::optional<bool> status = Mediation().ConsentForVendor(vendorId);
    // An unknown status is logged as an empty text, to keep it apart from a refusal.
    CustomDebug::LogFormat("[max.privacy] Vendor consent status: {0}", status ? TrueOrFalse(*status) : "");
}

}  // namespace Ads
