/*
 * Passes analytics reports on to FirebaseManager and turns ad revenue into extra events.
 * Initialize creates the revenue tracker, subscribes to the end of the manager's start and then
 * starts it; OnManagerInitialized sends the identity data saved so far and reports the result.
 * Events of each kind end in the SendEvent that takes ConversionParameters, which logs them on the
 * worker or on the calling thread. An impression also goes to the tracker, which may call back
 * OnRevenueReached to send one more event.
 */
#include "analytics/firebase/FirebaseAnalyticsServiceImplementor.h"

#include "analytics/events/BackEndNames.h"
#include "analytics/firebase/FirebaseManager.h"
#include "device/identity/DeviceInfo.h"
#include "engine/core/Text.h"
#include "engine/json/JsonText.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/services/Services.h"

using namespace Engine;
using namespace Tambrel;

namespace Analytics {

namespace {

// Thresholds are optional: a missing service, one that isn't ready or a missing key gives default
// data instead of stopping the start. Other exceptions pass through.
AdRevenueAbTestData RevenueThresholds() {
    IAbTestService* abTests = Services::AbTestService();
    if (!abTests || !abTests->IsReady()) return {};
    try {
        return abTests->GetTestData<AdRevenueAbTestData>();
    } catch (const KeyMissing&) {
        return {};
    }
}

// The one field that is read from an impression's JSON.
struct ImpressionOrigin {
    static void Describe(Describer<ImpressionOrigin>& type) {
        type.Field("country_code", &ImpressionOrigin::countryCode);
    }
    std::string countryCode;
};

// Malformed JSON gives an empty country code, so the revenue of that impression is still counted.
std::string CountryOfImpression(const std::string& impressionJsonData) {
    try {
        return FromJsonText<ImpressionOrigin>(impressionJsonData).countryCode;
    } catch (const FormatError&) {
        return {};
    }
}

}  // namespace

void FirebaseAnalyticsServiceImplementor::Describe(Describer<FirebaseAnalyticsServiceImplementor>& type) {
    type.Base<IAnalyticsService>().Mark(BackEndModule{"Modules.Firebase"});
}
ENGINE_REGISTER(FirebaseAnalyticsServiceImplementor);

void FirebaseAnalyticsServiceImplementor::SetDeviceId(Text id) {
    // Kept in either case; before the start has ended, OnManagerInitialized is the one to send it.
    savedDeviceId = id;
    if (isInitialized) FirebaseManager::SetUserId(id);
}

void FirebaseAnalyticsServiceImplementor::SetInstallData(const InstallData& data) {
    savedInstallData = data;
    // OnManagerInitialized calls this method again with the saved data once the flag is set.
    if (!isInitialized) return;
    FirebaseManager::SetUserProperty(InstallUidKey, data.uid);
    FirebaseManager::SetUserProperty(InstallDateKey, data.date);
}

// Passed on at once, unlike the id and the install data, because the manager refuses to start
// until it has been told the player's choice. Call it before Initialize.
void FirebaseAnalyticsServiceImplementor::SetUserConsent(bool isConsentAvailable) {
    FirebaseManager::SetUserConsent(isConsentAvailable);
}

void FirebaseAnalyticsServiceImplementor::Initialize() {
    const AdRevenueAbTestData thresholds = RevenueThresholds();
    // A local is enough here, as the tracker takes the groups in its constructor and keeps no
    // pointer to the data.
    adRevenueTracker.emplace(&thresholds);
    // Subscribe before starting: the start may end within the call to Initialize, and its event
    // would then be missed.
    managerStarted =
        FirebaseManager::OnInitialize().Subscribe({this, &FirebaseAnalyticsServiceImplementor::OnManagerInitialized});
    FirebaseManager::Initialize(settings);
}

void FirebaseAnalyticsServiceImplementor::OnManagerInitialized() {
    // One start is reported once; a later raise of the manager's event doesn't come back here.
    managerStarted.End();
    // Has to be set before SetInstallData, which otherwise would only save the data again.
    isInitialized = true;
    SetInstallData(savedInstallData);
    // When no id was set, the device's own is requested and goes straight to the manager, without
    // being saved here.
    if (savedDeviceId.empty()) DeviceInfo::RequestDeviceId(&FirebaseManager::SetUserId);
    else FirebaseManager::SetUserId(savedDeviceId);
    // A failed module lowers the result to a warning; the service counts as started all the same.
    initialized.Raise(
        *this, FirebaseManager::HasModuleFailed() ? InitializationStatus::Warning : InitializationStatus::Success);
}

void FirebaseAnalyticsServiceImplementor::SendEvent(Text eventName, const EventParameters& parameters) {
    ConversionParameters values;
    // Each text becomes a value of the wider parameter type, so that plain events can share the
    // path of the others.
    for (const auto& [key, text] : parameters) values[key] = text;
    SendEvent(eventName, std::move(values));
}

void FirebaseAnalyticsServiceImplementor::SendConversionEvent(Text eventName, const ConversionParameters& parameters) {
    SendEvent(eventName, parameters);
}

void FirebaseAnalyticsServiceImplementor::SendImpressionEvent(Text eventName, Text impressionJsonData,
                                                              Text adIdentifier, float revenue, Text sessionId) {
    // The revenue goes in as a number, not as text. The raw JSON isn't sent with the event; it
    // only supplies the country below.
    SendEvent(eventName,
              ConversionParameters{
                  {"unit_id", adIdentifier}, {"session_id", sessionId}, {"value", revenue}, {"currency", "USD"}});
    SendRevenueEvent(impressionJsonData, revenue);
}

void FirebaseAnalyticsServiceImplementor::SendEvent(Text eventName, ConversionParameters parameters) {
    if (!isAsyncWorkAvailable) return FirebaseManager::LogEvent(eventName, parameters);
    // The closure owns a copy of the name and the moved parameters, since the caller's objects may
    // be gone when the worker gets to it.
    worker.Run([eventName, parameters = std::move(parameters)] { FirebaseManager::LogEvent(eventName, parameters); });
}

void FirebaseAnalyticsServiceImplementor::SendRevenueEvent(Text impressionJsonData, float revenue) {
    const std::string countryCode = CountryOfImpression(impressionJsonData);
    CustomDebug::Log("Ad Revenue Tracker: impression with country code " + countryCode + ", revenue " +
                     ToText(revenue));
    // Before Initialize there is no tracker, so the revenue of such an impression is logged but
    // not added to the total.
    if (!adRevenueTracker)
        return CustomDebug::Log("[FirebaseAnalyticsServiceImplementor] adRevenueTracker not initialized");
    // The tracker does its work later on the main thread, so OnRevenueReached runs there and not
    // within this call.
    adRevenueTracker->AddRevenue(revenue, countryCode, {this, &FirebaseAnalyticsServiceImplementor::OnRevenueReached});
}

void FirebaseAnalyticsServiceImplementor::OnRevenueReached(Text countryGroup, float threshold) {
    // Firebase allows only letters, digits and underscores in event names, so the decimal point is
    // replaced: a group "tier1" with a threshold written as 0.5 gives "tier1_revenue_0_5".
    const std::string eventName = countryGroup + "_revenue_" + ReplaceAll(ToText(threshold), ".", "_");
    CustomDebug::Log("Ad Revenue Tracker: send event " + eventName);
    SendEvent(eventName, ConversionParameters());
}

void FirebaseAnalyticsServiceImplementor::SetUserProperty(Text name, Text value) {
    FirebaseManager::SetUserProperty(name, value);
}

// The manager has only a dummy for remote config, so these getters give 0, false or empty text for
// each key.
float FirebaseAnalyticsServiceImplementor::GetRemoteSettingsFloat(Text key) const {
    return FirebaseManager::GetRemoteSettingsFloat(key);
}
int FirebaseAnalyticsServiceImplementor::GetRemoteSettingsInt(Text key) const {
    return FirebaseManager::GetRemoteSettingsInt(key);
}
bool FirebaseAnalyticsServiceImplementor::GetRemoteSettingsBool(Text key) const {
    return FirebaseManager::GetRemoteSettingsBool(key);
}
std::string FirebaseAnalyticsServiceImplementor::GetRemoteSettingsString(Text key) const {
    return FirebaseManager::GetRemoteSettingsString(key);
}
bool FirebaseAnalyticsServiceImplementor::IsLoggedIn() const { return FirebaseManager::IsLoggedIn(); }
// Answered with false before the call returns, as the manager's authentication module is a dummy
// too.
void FirebaseAnalyticsServiceImplementor::SignIn(Text token, Delegate<bool> callback) {
    FirebaseManager::SignIn(token, std::move(callback));
}
void FirebaseAnalyticsServiceImplementor::SetUserData(Text data, Delegate<bool> callback) {
    FirebaseManager::SetUserData(data, std::move(callback));
}
void FirebaseAnalyticsServiceImplementor::GetUserData(Delegate<Text> callback) {
    FirebaseManager::GetUserData(std::move(callback));
}
void FirebaseAnalyticsServiceImplementor::SetCrashlyticsUserMetadata(Text key, Text value) {
    FirebaseManager::SetCrashlyticsUserMetadata(key, value);
}
void FirebaseAnalyticsServiceImplementor::SetCrashlyticsUserId(Text id) { FirebaseManager::SetCrashlyticsUserId(id); }
// On a platform without the SDK this throws, because the Crashlytics dummy raises the error again.
void FirebaseAnalyticsServiceImplementor::LogException(const std::exception& error) {
    FirebaseManager::LogException(error);
}
void FirebaseAnalyticsServiceImplementor::FetchInstanceId(Delegate<Text> callback) {
    FirebaseManager::FetchInstanceId(std::move(callback));
}

}  // namespace Analytics
