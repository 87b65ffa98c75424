/*
 * Connects the game to the attribution SDK through static methods that share one AttributionState.
 * Consent must be specified before Initialize, which starts the SDK, follows the app into the
 * background and announces the start. Events then go out under the token that the settings list
 * for their name, and conversions as ad revenue. The SDK may be absent: nothing is tracked then,
 * and GetAdjustUID returns the stored id.
 */
#include "analytics/attribution/XqAdjustManager.h"

#include "analytics/Consent.h"
#include "analytics/attribution/XqAdjustSettings.h"
#include "analytics/firebase/FirebaseManager.h"
#include "device/activity/XqApplicationStateRegister.h"
#include "device/identity/DeviceInfo.h"
#include "engine/core/Run.h"
#include "engine/core/Text.h"
#include "framework/contracts/ConsentApiClassAttribute.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/scheduling/Scheduler.h"
#include "framework/services/Services.h"
#include "framework/state/CustomPrefs.h"

using namespace Engine;
using namespace Tambrel;

namespace Analytics {

namespace {

struct AttributionState {
    void OnApplicationEnteredBackground(bool isInBackground) {
        if (!isConsentSpecified || !sdk) return;
        if (isInBackground) return sdk->Pause();
        sdk->Resume();
        // Set again after each return, so the SDK goes on with the latest answer.
        sdk->SetMeasurementConsent(isConsentAllowed);
    }

    IAttributionSdk* const sdk = Services::GetService<IAttributionSdk>();
    bool isInitializationStarted = false;
    std::atomic<bool> isConsentSpecified = false, isConsentAllowed = false;
    std::string deviceId;
    InstallData installData;
    std::optional<AdjustAttribution> adjustAttribution;
    Event<bool> initialized;
    Subscription enteredBackground;
};
PerRun<AttributionState> attribution;

void StartAttributionSdk(IAttributionSdk& sdk, const XqAdjustSettings& settings) {
    sdk.AddSessionCallbackParameter("adid", sdk.DeviceId());
    sdk.Start({
        .appToken = settings.appToken,
        .isSandbox = CustomDebug::Enable,
        .allowsSuppressingLog = !CustomDebug::Enable,
        .hasVerboseLog = true,
        .urlStrategy = "AdjustConfig.AdjustUrlStrategyIndia",
        .sendsInBackground = true,
    });
}

}  // namespace

void XqAdjustManager::Describe(Describer<XqAdjustManager>& type) {
    type.Mark(ConsentApiClassAttribute{&GetVendorId, &SetUserConsent});
}
ENGINE_REGISTER(XqAdjustManager);

void XqAdjustManager::SetUserConsent(bool isConsentAvailable) {
    const std::string value = ConsentText(isConsentAvailable);
    CustomDebug::Log("[SetUserConsent] XqAdjustManager isConsentAvailable: " + value);
    CustomDebug::Log("[Adjust] Requested set user consent to " + value);
    // Set before isConsentSpecified, so whoever sees that flag raised also reads the right answer
    // here.
    attribution->isConsentAllowed = isConsentAvailable;
    if (attribution->sdk) attribution->sdk->SetMeasurementConsent(isConsentAvailable);
    // Raised for a refusal too: it says that there is an answer, not which.
    attribution->isConsentSpecified = true;
    CustomDebug::Log("[Adjust] Set user consent to " + value);
}

void XqAdjustManager::Initialize() {
    DeviceInfo::RequestDeviceId(
        [](const std::string& deviceId) { Initialize(XqAdjustSettings::Instance(), deviceId); });
}

void XqAdjustManager::Initialize(const XqAdjustSettings& settings, const std::string& deviceId) {
    AttributionState& state = *attribution;
    // There is one attempt: the flag is set even if consent is missing below, so a later call with
    // consent does nothing.
    if (std::exchange(state.isInitializationStarted, true)) return;
    if (!state.isConsentSpecified) return QuitForMissingConsent();

    state.deviceId = deviceId;
    state.enteredBackground = XqApplicationStateRegister::OnApplicationEnteredBackground().Subscribe(
        {&state, &AttributionState::OnApplicationEnteredBackground});
    XqAdjustSettings::EventTokens();  // loaded here, as the worker that needs them may load nothing
    if (state.sdk) StartAttributionSdk(*state.sdk, settings);
    // The SDK may not know its id yet at the start; GetAdjustUID hands out the stored one until
    // then.
    Scheduler::Instance().CallMethodWithDelay(&state, &SetAjIdToFirebase, 1);
    // Raised without an SDK as well, so the back end reports success there too.
    state.initialized.Raise(true);
}

Event<bool>& XqAdjustManager::OnAdjustInit() { return attribution->initialized; }

void XqAdjustManager::SetInstallData(const std::string& uid, const std::string& date) {
    attribution->installData = {uid, date};
}

void XqAdjustManager::LogRichEvent(const std::string& eventName, const EventParameters& parameters) {
    const std::string token = GetEventTokenByEventName(eventName).value_or("");
    // An event without a token is not sent; the settings decide by name which events the service
    // gets.
    if (token.empty()) CustomDebug::LogWarning("[AdjustManager] missed eventToken for event with name: " + eventName);
    else if (attribution->sdk) attribution->sdk->TrackEvent(token, parameters);
}

void XqAdjustManager::LogEvent(const std::string& eventName, const std::string& value) {
    LogRichEvent(eventName, {{"param_1", value}});
}

std::optional<std::string> XqAdjustManager::GetEventTokenByEventName(const std::string& eventName) {
    const std::string* token = XqAdjustSettings::EventTokens().Find(eventName);
    return token ? std::optional(*token) : std::nullopt;
}

void XqAdjustManager::TrackAdRevenue(const std::string&, const ConversionParameters& parameters) {
    if (!attribution->sdk) return;
    const auto text = [&](const std::string& key) {
        // std::get_if accepts a null pointer, so a key that isn't found and a value of another
        // type both give an empty text.
        const auto* value = std::get_if<std::string>(parameters.Find(key));
        return value ? *value : std::string();
    };
    // Only a float counts; with something else the revenue is reported as 0.
    const float* amount = std::get_if<float>(parameters.Find("value"));
    attribution->sdk->TrackAdRevenue({
        .source = "applovin_max_sdk",
        .amount = amount ? ParseNumber(ToText(*amount)).value_or(0) : 0,  // 0.002, not 0.0020000000949
        .currency = "USD",
        .network = text("ad_source"),
        .unit = text("ad_unit_name"),
        .placement = text("placement"),
        .callbackParameters = {{"ad_format", text("ad_format")}},
    });
}

std::string XqAdjustManager::GetAdjustUID() {
    const std::string adid = attribution->sdk ? attribution->sdk->DeviceId() : "";
    const std::string stored = CustomPrefs::GetString(AdjustIdKey);
    // Nothing is written while the SDK has no id, so the stored one isn't lost.
    if (adid.empty()) return stored;
    if (adid != stored) {
        CustomPrefs::SetString(AdjustIdKey, adid);
        CustomPrefs::Save();
    }
    return adid;
}

void XqAdjustManager::SetAjIdToFirebase() { FirebaseManager::SetUserProperty("adjust_id", GetAdjustUID()); }

std::optional<AdjustAttribution> XqAdjustManager::GetConversionData() {
    AttributionState& state = *attribution;
    // Asked until there is an answer, which is then kept: an attribution that changes later isn't
    // seen here.
    if (!state.adjustAttribution && state.sdk) state.adjustAttribution = state.sdk->Attribution();
    return state.adjustAttribution;
}

// Reads only what GetConversionData has kept, so the name is empty until that has been called with
// success.
std::string XqAdjustManager::GetCampaignName() {
    return attribution->adjustAttribution ? attribution->adjustAttribution->campaign : "";
}

}  // namespace Analytics
