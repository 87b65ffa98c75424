#pragma once
#include "analytics/firebase/IFirebaseSdk.h"
#include "desktop/analytics/Journal.h"

namespace Desktop {

// Writes what it is given to analytics/firebase.jsonl, while the player consents. Nothing leaves the machine.
class JournalFirebaseSdk final : public Analytics::IFirebaseSdk {
public:
    using Text = const std::string&;

    Engine::Task<std::optional<std::string>> CheckAndFixDependencies() override;  // all it needs is its file
    void OpenDefaultApp(bool hasDebugLog) override;

    void SetAnalyticsCollectionEnabled(bool isEnabled) override { isCollecting = isEnabled; }
    void LogEvent(Text name, const Tambrel::ConversionParameters& parameters) override;
    void SetUserProperty(Text name, Text value) override;
    void SetUserId(Text id) override;

    void SetCrashKey(Text key, Text value) override;
    void SetCrashUserId(Text id) override;
    void ReportError(Text message) override;
    void AddCrashLogLine(Text line) override;

    Engine::Task<std::string> InstallationId() override;

private:
    void Write(std::string_view kind, const Engine::Json& members);

    std::atomic<bool> isCollecting = false;
    Journal journal{"firebase.jsonl"};
};

}  // namespace Desktop
