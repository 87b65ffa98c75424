/*
 * Decides for each module whether its listed events are blocked, and remembers the decision in the
 * data storage. InitializeService loads the earlier decisions, and SetupSampling then goes through
 * the modules of the A/B test data, drawing where no decision is stored. The two query methods
 * read only the dictionaries filled on the way, so they have nothing to tell before that.
 */
#include "analytics/events/SamplingService.h"

#include "engine/core/Log.h"
#include "engine/maths/Random.h"
#include "framework/contracts/Analytics.h"
#include "framework/contracts/RequiredAbDataStorage.h"
#include "framework/services/Services.h"
#include "framework/startup/InitQueueService.h"
#include "framework/state/DataStateService.h"

using namespace Engine;
using namespace Tambrel;

namespace Analytics {

namespace {

constexpr const char* samplingStoragePath = "app.sampling.new";

}  // namespace

void SamplingService::SamplingServiceStorageDatum::Describe(Describer<SamplingServiceStorageDatum>& type) {
    ENGINE_FIELDS(SamplingServiceStorageDatum, EventSamplingData, IsEventSamplingEnabled);
}

void SamplingService::SamplingServiceStorage::Describe(Describer<SamplingServiceStorage>& type) {
    ENGINE_FIELDS(SamplingServiceStorage, IsEventSamplingMigrated, DataPerModule);
}

void SamplingService::Describe(Describer<SamplingService>& type) {
    InitQueueService<IEventsSamplingService, IAnalyticsManager, IAbTestService, IDataStateService>(type, 3);
    ENGINE_FIELDS(SamplingService, samplingData);
    type.Mark(FieldAttributes().On("samplingData", RequiredAbData()));
}
ENGINE_REGISTER(SamplingService);

void SamplingService::InitializeService(IServiceContainer&, OnComplete onComplete, OnError onError) {
    eventLogger = Services::AnalyticsManager();
    abTest = Services::AbTestService();
    dataStorage = &DataStateService::Instance();
    if (!eventLogger || !abTest) {
        Log::Error("The start-up's list lacks the AnalyticsManager or the AbTestService.");
        return onError(*this, InitializationStatus::Failed);
    }

    // Must come before SetupSampling, which would otherwise find no earlier decision and draw
    // again for each module.
    serviceStorage = dataStorage->Get(samplingStoragePath, SamplingServiceStorage());
    SetupSampling();
    onComplete();
}

void SamplingService::SetupSampling() {
    samplingData = abTest->GetTestData<ModulesSamplingAbTestData>();
    PopulateSamplingData();
    blockingEventsStatusPerModule.Clear();
    for (const auto& [module, testData] : samplingData.SamplingTestDataPerModule) {
        const Decision decision =
            TryJoinEventsSamplingForModule(testData, samplingData.IsSamplingMigrationAllowed, module);
        blockingEventsStatusPerModule[module] = decision.isEnabled;
        // A stored decision needs neither an event nor a save. A fresh one is saved, so that the
        // next run finds it.
        if (!decision.hasJustJoined) continue;
        if (!decision.isEnabled) eventLogger->SendEvent("analytics_join", {{"module_name", module}});
        Save();
    }
}

void SamplingService::PopulateSamplingData() {
    for (const auto& [module, testData] : samplingData.SamplingTestDataPerModule) {
        // The list in use comes from the current test data, so it can change between runs while
        // the decision stays.
        blockedEventsPerModule[module] = testData.SamplingDropEvents;
        serviceStorage.DataPerModule[module].EventSamplingData = testData.SamplingDropEvents;
    }
    if (abTest->CurrentGroupName() == abTest->GetDefaultGroupName()) Save();
}

SamplingService::Decision SamplingService::TryJoinEventsSamplingForModule(const SamplingAbTestData& testData,
                                                                          bool isSamplingMigrationAllowed,
                                                                          const std::string& moduleName) {
    // A reference into serviceStorage, so the assignment below changes what Save writes.
    std::optional<bool>& isEnabled = serviceStorage.DataPerModule[moduleName].IsEventSamplingEnabled;
    if (isEnabled.has_value()) {
        // Only a stored false can be drawn again, and the flag is shared by all modules: if two of
        // them hold false, the first in the loop gets the new draw and the second keeps its value.
        const bool migrates = isSamplingMigrationAllowed && !*isEnabled && !serviceStorage.IsEventSamplingMigrated;
        if (!migrates) return {*isEnabled, false};
        serviceStorage.IsEventSamplingMigrated = true;
        Save();
    }
    // With 30 percent, a draw of 29 enables blocking and a draw of 30 doesn't. At 0 percent
    // nothing is drawn and the result is false.
    isEnabled = testData.SamplingDropPercent != 0 && Random::Shared().Int(0, 100) < testData.SamplingDropPercent;
    return {*isEnabled, true};
}

void SamplingService::Save() { dataStorage->Set(samplingStoragePath, serviceStorage); }

bool SamplingService::IsBlockingEventsEnabledForModule(const std::string& moduleName) {
    // A module that the test data doesn't name counts as not blocked.
    const bool* isEnabled = blockingEventsStatusPerModule.Find(moduleName);
    return isEnabled && *isEnabled;
}

std::vector<std::string> SamplingService::FindBlockedEventsListForModule(const std::string& moduleName) {
    // The list is returned even if blocking is off for the module, so it has to be read together
    // with IsBlockingEventsEnabledForModule.
    const std::vector<std::string>* events = blockedEventsPerModule.Find(moduleName);
    return events ? *events : std::vector<std::string>();
}

}  // namespace Analytics
