/*
 * Carries out the modules' calls through IFirebaseSdk, most of them one to one. Three do more: the
 * start checks the SDK's dependencies before it opens the app, LogEvent replaces null parameters,
 * and FetchInstanceId waits for its answer in a coroutine.
 */
#include "analytics/firebase/FirebaseImplementations.h"

#include "analytics/Consent.h"
#include "analytics/firebase/IFirebaseSdk.h"
#include "analytics/firebase/XqFirebaseSettings.h"
#include "engine/tasks/Waiting.h"
#include "framework/diagnostics/CustomDebug.h"

using namespace Engine;
using namespace Tambrel;

namespace Analytics {

namespace {

// Takes its arguments by value, since the coroutine goes on after its caller has returned. It
// looks at the request again after each delay.
Task<> WaitForInstallationId(Task<std::string> request, Delegate<const std::string&> callback) {
    // Delay takes seconds, so 500 becomes 0.5; the cast to float keeps the division from cutting
    // it to 0.
    const int retryMilliseconds = XqFirebaseSettings::Instance().FirebaseIdFetchRetryDelay();
    std::string id;
    try {
        while (!request.IsOver()) co_await Delay(static_cast<float>(retryMilliseconds) / 1000);
        id = request.Result();
        CustomDebug::Log("Firebase Id fetched: " + id);
    } catch (const std::exception&) {
        CustomDebug::LogError("Failed Firebase Id fetch");
    }
    // Reached after a failure too, with an empty id. It stands outside the try, so an exception
    // from the callback isn't logged as a failed fetch.
    callback(id);
}

}  // namespace

Task<> FirebaseInitializationImplementation::Initialize(const XqFirebaseSettings*) {
    const std::optional<std::string> lack = co_await sdk.CheckAndFixDependencies();
    // Ends the start before the app is opened; FirebaseManager catches this and notes a failed
    // module.
    if (lack) throw NotSupported("Could not resolve all Firebase dependencies: " + *lack);
    sdk.OpenDefaultApp(CustomDebug::Enable);
}

void FirebaseAnalyticsAttribution::SetUserConsent(bool isConsentAvailable) {
    CustomDebug::Log("[Firebase] Requested set user consent to " + ConsentText(isConsentAvailable));
    sdk.SetAnalyticsCollectionEnabled(isConsentAvailable);
    CustomDebug::Log("[Firebase] Set user consent to " + ConsentText(isConsentAvailable));
}

void FirebaseAnalyticsAttribution::SetUserId(Text id) { sdk.SetUserId(id); }

void FirebaseAnalyticsImplementation::LogEvent(Text name, const ConversionParameters& parameters) {
    // A copy, because the caller's parameters are const. Only empty values change, into the text
    // "null".
    ConversionParameters withoutNulls = parameters;
    for (auto& [key, value] : withoutNulls) {
        if (std::holds_alternative<std::monostate>(value)) value = "null";
    }
    sdk.LogEvent(name, withoutNulls);
}

void FirebaseAnalyticsImplementation::SetUserProperty(Text name, Text value) { sdk.SetUserProperty(name, value); }

void FirebaseCrashlyticsImplementation::SetUserMetadata(Text key, Text value) { sdk.SetCrashKey(key, value); }
void FirebaseCrashlyticsImplementation::SetUserId(Text id) { sdk.SetCrashUserId(id); }
void FirebaseCrashlyticsImplementation::LogException(const std::exception& error) { sdk.ReportError(error.what()); }
void FirebaseCrashlyticsImplementation::Log(Text text) { sdk.AddCrashLogLine(text); }

void FirebaseInstallationsImplementation::FetchInstanceId(Delegate<Text> callback) {
    WaitForInstallationId(sdk.InstallationId(), std::move(callback));
}

}  // namespace Analytics
