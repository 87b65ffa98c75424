#pragma once
#include "framework/contracts/Analytics.h"
#include "framework/startup/IInitializableService.h"
#include "framework/startup/ServicesInitializer.h"

namespace Tambrel {
class IEventsSamplingService;
}

namespace Analytics {

// Starts the back ends, and hands each report to those that have started, unless the sampling keeps it from them.
// Once all have reported, sessions and playtime are tracked. Reports may come from any thread.
class AnalyticsProcessor final : public Tambrel::ServicesInitializer,
                                 public Tambrel::IAnalyticsProcessor,
                                 public Tambrel::IInitializableService {
public:
    using Text = const std::string&;

    static constexpr const char* InstallUidKey = "kc_uid";
    static constexpr const char* InstallDateKey = "kc_install_date";

    static void Describe(Engine::Describer<AnalyticsProcessor>& type);

    // Made once for each installation.
    static Tambrel::InstallData GetInstallData();

    void InitializeService(Tambrel::IServiceContainer& container, OnComplete onComplete, OnError onError) override;
    void Initialize(const std::vector<std::shared_ptr<Tambrel::IAnalyticsService>>& services) override;
    Engine::Event<Tambrel::InitializationStatus>& OnInitialized() override { return initialized; }

    using IAnalyticsProcessor::GetService, IAnalyticsProcessor::HasService;
    Tambrel::IAnalyticsService* GetService(const Engine::Class& type) override;
    bool HasService(const Engine::Class& type) const override;

    void SendEvent(Text eventName, const Tambrel::EventParameters& parameters = {}) override;
    void SendEvent(const Engine::Class& type, Text eventName, const Tambrel::EventParameters& parameters) override;
    void SendConversionEvent(Text eventName, const Tambrel::ConversionParameters& parameters) override;
    void SendConversionEvent(const Engine::Class& type, Text eventName,
                             const Tambrel::ConversionParameters& parameters) override;
    void SendImpressionEvent(Text eventName, Text impressionJsonData, Text adIdentifier, float revenue,
                             Text sessionId) override;
    void SendImpressionEvent(const Engine::Class& type, Text eventName, Text impressionJsonData, Text adIdentifier,
                             float revenue, Text sessionId) override;
    void SetUserProperty(Text name, Text value) override;
    void SetUserProperty(const Engine::Class& type, Text name, Text value) override;

private:
    void AfterInitializationCallback(Tambrel::InitializationStatus status) override;
    void AvailableServices_OnCollectionChanged(Tambrel::IInitializable& service, bool isAvailable) override;

    bool IsEventSendingAvailable(const Engine::Class& type, Text name);
    std::vector<Tambrel::IAnalyticsService*> ReceiversOf(Text name);
    // Null when the name is blocked, and with a complaint when the back end is missing.
    Tambrel::IAnalyticsService* ReceiverOf(const Engine::Class& type, Text name, const char* whatFails);

    std::vector<std::shared_ptr<Tambrel::IAnalyticsService>> backEnds;  // all that were started
    Engine::Subscription startEnded;

    mutable std::mutex routingMutex;  // of the two below
    Engine::Dictionary<const Engine::Class*, Tambrel::IAnalyticsService*> availableAnalyticsServices;
    Tambrel::IEventsSamplingService* eventsSamplingService = nullptr;
};

}  // namespace Analytics
