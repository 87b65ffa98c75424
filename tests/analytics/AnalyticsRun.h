#pragma once
#include "AnalyticsJournals.h"
#include "StepUntil.h"
#include "analytics/abtests/AbTestService.h"
#include "analytics/attribution/AdjustAnalyticsServiceImplementor.h"
#include "analytics/attribution/XqAdjustSettings.h"
#include "analytics/events/AnalyticsManager.h"
#include "analytics/events/AnalyticsProcessor.h"
#include "analytics/events/SamplingService.h"
#include "analytics/firebase/FirebaseAnalyticsServiceImplementor.h"
#include "analytics/firebase/XqFirebaseSettings.h"
#include "desktop/Desktop.h"
#include "framework/services/Services.h"
#include "framework/startup/InitializationQueue.h"

#include <gmock/gmock.h>

// One run of a program that has analytics and A/B tests on a desktop, and no game. Until `Start` only the manager is
// there, and what a test changes in the public members counts.
struct AnalyticsRun {
    explicit AnalyticsRun(const std::string& folder = {}) : runtime({.dataFolder = folder}) {
        Desktop::Install();
        Tambrel::Services::CreateServiceSingleton<Tambrel::IAnalyticsManager>(manager);
        abTests->ProjectName = "tambrel";
        abTests->SetManifestRequestingTimeout(0);
        sampling->SamplingTestDataPerModule.Clear();
        abTests->SetTestData({sampling});
    }

    void Start() {
        using namespace Analytics;
        using Tambrel::Services;
        Services::CreateServiceSingleton<IAbTestServiceSettings>(abTests);
        Services::CreateServiceSingleton<Tambrel::IAnalyticsManagerSettings>(
            std::make_shared<AnalyticsManagerSettings>(backEnds));
        Tambrel::InitializationQueue::Instance()
            .AddService<AbTestService>()
            .AddService<AnalyticsProcessor>()
            .AddService<SamplingService>()
            .SetOnComplete([this] { hasStarted = true; })
            .Apply();
        ASSERT_TRUE(StepUntil(runtime, [this] { return hasStarted; }));
    }

    Engine::Runtime runtime;
    std::shared_ptr<Analytics::AnalyticsManager> manager = std::make_shared<Analytics::AnalyticsManager>();
    std::shared_ptr<Analytics::AbTestServiceSettings> abTests = std::make_shared<Analytics::AbTestServiceSettings>();
    std::shared_ptr<Tambrel::ModulesSamplingAbTestData> sampling =
        std::make_shared<Tambrel::ModulesSamplingAbTestData>();
    Analytics::AnalyticsManagerSettings::BackEnds backEnds = {
        std::make_shared<Analytics::AdjustAnalyticsServiceImplementor>(Analytics::XqAdjustSettings::Instance()),
        std::make_shared<Analytics::FirebaseAnalyticsServiceImplementor>(&Analytics::XqFirebaseSettings::Instance()),
    };
    bool hasStarted = false;
};
