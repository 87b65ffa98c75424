#pragma once
#include "engine/tasks/Task.h"
#include "framework/contracts/Analytics.h"

namespace Analytics {

// The SDK for analytics, crash reports and the installation's id, as far as we use it. The platform adds one to
// `Services`; any thread may call it.
class IFirebaseSdk {
public:
    virtual ~IFirebaseSdk() = default;

    // Ends with what the SDK lacks on this device; with none when it can run.
    virtual Engine::Task<std::optional<std::string>> CheckAndFixDependencies() = 0;
    virtual void OpenDefaultApp(bool hasDebugLog) = 0;

    virtual void SetAnalyticsCollectionEnabled(bool isEnabled) = 0;
    virtual void LogEvent(const std::string& name, const Tambrel::ConversionParameters& parameters) = 0;  // no nulls
    virtual void SetUserProperty(const std::string& name, const std::string& value) = 0;
    virtual void SetUserId(const std::string& id) = 0;

    virtual void SetCrashKey(const std::string& key, const std::string& value) = 0;
    virtual void SetCrashUserId(const std::string& id) = 0;
    virtual void ReportError(const std::string& message) = 0;  // one that the game has survived
    virtual void AddCrashLogLine(const std::string& line) = 0;

    virtual Engine::Task<std::string> InstallationId() = 0;
};

}  // namespace Analytics
