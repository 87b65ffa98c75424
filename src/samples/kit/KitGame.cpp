#include "samples/kit/KitGame.h"

#include "ads/AdsNecessaryInfoServiceImplementation.h"
#include "ads/AdvertisingAbTestData.h"
#include "ads/AdvertisingManagerSettings.h"
#include "ads/crosspromo/CrossPromoAbTestData.h"
#include "ads/mediation/MaxAdvertisingServiceImplementor.h"
#include "analytics/abtests/AbTestService.h"
#include "analytics/events/AnalyticsManager.h"
#include "engine/scene/Need.h"
#include "framework/services/ServiceFluentDescriptor.h"
#include "framework/services/Services.h"
#include "framework/startup/InitializationQueue.h"
#include "framework/startup/InitializationQueueConfiguration.h"
#include "framework/state/IStatisticsManager.h"
#include "kit_templates/flow/FlowKitBuilder.h"
#include "kit_templates/flow/FlowSequencer.h"
#include "kit_templates/flow/TambrelFlowAbTestData.h"
#include "samples/kit/KitMenus.h"
#include "samples/kit/KitPark.h"
#include "samples/kit/KitPrizes.h"

using namespace Engine;

namespace Tambrel {
namespace {

void RegisterKitServiceSettings() {
    Services::CreateServiceSingleton<IAnalyticsManagerSettings>(
        std::make_shared<Analytics::AnalyticsManagerSettings>(Analytics::AnalyticsManagerSettings::BackEnds()));

    // The A/B service fills the very objects that the advertising manager reads.
    const Ads::AdvertisingManagerSettings::Data values = {
        std::make_shared<Kit::TambrelFlowAbTestData>(),
        std::make_shared<Ads::DefaultAdvertisingTestData>(),
        std::make_shared<Ads::DefaultInterstitialForGameStateTestData>(),
        std::make_shared<Ads::DefaultInterstitialForPlacementsTestData>(),
        std::make_shared<CrossPromo::CrossPromoAbTestData>(),
    };
    const auto abTests = std::make_shared<Analytics::AbTestServiceSettings>();
    abTests->ProjectName = "kit";
    abTests->SetTestData({values.begin(), values.end()});
    Services::CreateServiceSingleton<Analytics::IAbTestServiceSettings>(abTests);

    const auto ads = std::make_shared<Ads::AdvertisingManagerSettings>();
    ads->SetAdServices({std::make_shared<Ads::MaxAdvertisingServiceImplementor>()});
    ads->SetAdvertisingInfo(std::make_shared<Ads::AdsNecessaryInfoServiceImplementation>());
    ads->SetAbTestData(values);
    Services::CreateServiceSingleton<IAdvertisingManagerSettings>(ads);
}

}  // namespace

void KitGame::Describe(Describer<KitGame>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(KitGame, services, world);
}
ENGINE_REGISTER(KitGame);

void KitGame::OnStart() {
    // The loader starts the services of the one configuration, and in this content that is the real game's.
    InitializationQueueConfiguration::Instance().serviceBindings = services->serviceBindings;
    RegisterKitServiceSettings();
    // The flow can't be built without its A/B values, so their service can't wait for the loader.
    InitializationQueue::Instance()
        .AddService<Analytics::AnalyticsManager>()  // which hears of the player's group
        .AddService<Analytics::AbTestService>()
        .SetOnComplete({this, &KitGame::StartFlow})
        .Apply();
}

void KitGame::StartFlow() {
    Kit::ISequencer& flow = Kit::FlowSequencer::Instance();
    Kit::FlowKitBuilder::BuildTambrel(flow);

    // The loader has yet to start the services: settings reach them only when their screens ask.
    GivePrizeSettings(flow, *world);
    Need<KitMenus>(*this).Join(flow);
    Need<KitPark>(*this).Join(flow, *world);

    // The level decides which rewards follow a result, and the kit never raises it.
    subscriptions.Add(flow.GetState(Kit::State::Win)->OnEnterEvent(), [] {
        IStatisticsManager& player = *Services::StatisticsManager();
        player.SetCurrentLevelNumber(player.CurrentLevelNumber() + 1);
    });
    flow.SetState(Kit::State::Loader);
}

}  // namespace Tambrel
