#include "desktop/analytics/JournalAttributionSdk.h"

#include "engine/app/Application.h"
#include "engine/core/Digest.h"
#include "engine/json/Json.h"

using namespace Engine;

namespace Desktop {

void JournalAttributionSdk::AddSessionCallbackParameter(Text key, Text value) {
    std::lock_guard lock(mutex);
    sessionParameters[key] = value;
}

// The app token is a key, and stays out of the file.
void JournalAttributionSdk::Start(const Configuration& configuration) {
    hasStarted = true;
    std::lock_guard lock(mutex);
    Write("start", {{"environment", configuration.isSandbox ? "sandbox" : "production"},
                    {"hasAppToken", !configuration.appToken.empty()},
                    {"parameters", ToJson(sessionParameters)}});
}

void JournalAttributionSdk::Pause() { Write("pause", Json::object()); }
void JournalAttributionSdk::Resume() { Write("resume", Json::object()); }

void JournalAttributionSdk::TrackEvent(Text token, const Tambrel::EventParameters& callbackParameters) {
    Json event = {{"token", token}};
    if (!callbackParameters.IsEmpty()) event["parameters"] = ToJson(callbackParameters);
    Write("event", event);
}

void JournalAttributionSdk::TrackAdRevenue(const AdRevenue& revenue) {
    Write("ad_revenue", {{"source", revenue.source},
                         {"amount", revenue.amount},
                         {"currency", revenue.currency},
                         {"network", revenue.network},
                         {"unit", revenue.unit},
                         {"placement", revenue.placement},
                         {"parameters", ToJson(revenue.callbackParameters)}});
}

std::string JournalAttributionSdk::DeviceId() { return ToHex(Md5("attribution " + Application::DeviceId())); }

std::optional<Analytics::AdjustAttribution> JournalAttributionSdk::Attribution() {
    if (!hasStarted) return std::nullopt;
    Analytics::AdjustAttribution record;
    record.adid = DeviceId();
    record.network = record.trackerName = "Organic";
    record.campaign = record.trackerToken = "organic";
    return record;
}

void JournalAttributionSdk::Write(std::string_view kind, const Json& members) {
    if (hasStarted && hasConsent) journal.Append(kind, members);
}

}  // namespace Desktop
