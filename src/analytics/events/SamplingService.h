#pragma once
#include "framework/contracts/SamplingAbTestData.h"
#include "framework/startup/IInitializableService.h"

namespace Tambrel {
class IDataStateService;
class IEventLogger;
}  // namespace Tambrel

namespace Analytics {

// Draws, once for each device and back end, whether this player's frequent events are kept from that back end.
// A player who sends them all says so with "analytics_join". Once it has started, any thread may ask.
class SamplingService final : public Tambrel::IEventsSamplingService, public Tambrel::IInitializableService {
public:
    struct SamplingServiceStorageDatum {
        static void Describe(Engine::Describer<SamplingServiceStorageDatum>& type);
        std::vector<std::string> EventSamplingData;  // the list at the time; nothing depends on it
        std::optional<bool> IsEventSamplingEnabled;  // none until it was drawn
    };
    struct SamplingServiceStorage {
        static void Describe(Engine::Describer<SamplingServiceStorage>& type);
        bool IsEventSamplingMigrated = false;  // the device has had its one second draw
        Engine::Dictionary<std::string, SamplingServiceStorageDatum> DataPerModule;
    };

    static void Describe(Engine::Describer<SamplingService>& type);

    void InitializeService(Tambrel::IServiceContainer& container, OnComplete onComplete, OnError onError) override;

    bool IsBlockingEventsEnabledForModule(const std::string& moduleName) override;
    std::vector<std::string> FindBlockedEventsListForModule(const std::string& moduleName) override;

private:
    struct Decision {
        bool isEnabled, hasJustJoined;
    };

    void SetupSampling();
    void PopulateSamplingData();
    Decision TryJoinEventsSamplingForModule(const Tambrel::SamplingAbTestData& testData,
                                            bool isSamplingMigrationAllowed, const std::string& moduleName);
    void Save();

    Tambrel::IEventLogger* eventLogger = nullptr;
    Tambrel::IAbTestService* abTest = nullptr;
    Tambrel::IDataStateService* dataStorage = nullptr;

    Tambrel::ModulesSamplingAbTestData samplingData;  // as it was at the start
    SamplingServiceStorage serviceStorage;
    Engine::Dictionary<std::string, std::vector<std::string>> blockedEventsPerModule;
    Engine::Dictionary<std::string, bool> blockingEventsStatusPerModule;
};

}  // namespace Analytics
