#include "desktop/analytics/JournalFirebaseSdk.h"

#include "analytics/events/ParametersJson.h"
#include "engine/app/Application.h"
#include "engine/core/Digest.h"
#include "engine/json/Json.h"

using namespace Engine;

namespace Desktop {

Task<std::optional<std::string>> JournalFirebaseSdk::CheckAndFixDependencies() { co_return journal.Check(); }

void JournalFirebaseSdk::OpenDefaultApp(bool hasDebugLog) { Write("start", {{"debugLog", hasDebugLog}}); }

void JournalFirebaseSdk::LogEvent(Text name, const Tambrel::ConversionParameters& parameters) {
    Json event = {{"name", name}};
    if (!parameters.IsEmpty()) event["parameters"] = Analytics::ParametersToJson(parameters);
    Write("event", event);
}

void JournalFirebaseSdk::SetUserProperty(Text name, Text value) {
    Write("user_property", {{"name", name}, {"value", value}});
}
void JournalFirebaseSdk::SetUserId(Text id) { Write("user_id", {{"id", id}}); }

void JournalFirebaseSdk::SetCrashKey(Text key, Text value) { Write("crash_key", {{"name", key}, {"value", value}}); }
void JournalFirebaseSdk::SetCrashUserId(Text id) { Write("crash_user_id", {{"id", id}}); }
void JournalFirebaseSdk::ReportError(Text message) { Write("error", {{"message", message}}); }
void JournalFirebaseSdk::AddCrashLogLine(Text line) { Write("crash_log", {{"message", line}}); }

Task<std::string> JournalFirebaseSdk::InstallationId() { co_return ToHex(Md5("firebase " + Application::DeviceId())); }

void JournalFirebaseSdk::Write(std::string_view kind, const Json& members) {
    if (isCollecting) journal.Append(kind, members);
}

}  // namespace Desktop
