/*
 * Prepares ads, analytics and A/B tests before play, and hangs the listeners that follow the
 * game's events on a scene object. The settings are put into service singletons under their
 * interfaces, where the services can find them. The placements come from a table that ties each
 * name to one flag of the A/B values. The flags are read when a placement is checked, not when the
 * list is built.
 */
#include "game/GameStart.h"

#include "ads/AdvertisingManagerSettings.h"
#include "analytics/abtests/AbTestServiceSettings.h"
#include "analytics/attribution/AdjustAnalyticsServiceImplementor.h"
#include "analytics/attribution/XqAdjustSettings.h"
#include "analytics/events/AnalyticsManager.h"
#include "analytics/firebase/FirebaseAnalyticsServiceImplementor.h"
#include "analytics/firebase/XqFirebaseSettings.h"
#include "engine/scene/SceneObject.h"
#include "framework/services/Services.h"
#include "game/AnalyticsController.h"
#include "game/level/LightRotator.h"
#include "game/overrides/UaSquareScreen.h"
#include "game/overrides/UaUpdateLevel.h"
#include "services/ServicesHub.h"
#include "services/abtests/AbTestData.h"
#include "services/ads/AdPlacements.h"
#include "services/country/ICountryRestrictionsService.h"
#include "ui/framework/InterstitialPresenters.h"

using namespace Engine;

namespace Tambrel {

void GameStart::RegisterServiceSettings(const std::vector<AdPlacementModel>& placements) {
    using namespace Analytics;
    // This list decides which back ends analytics works with. Another one needs its implementor
    // added here.
    const AnalyticsManagerSettings::BackEnds backEnds = {
        std::make_shared<AdjustAnalyticsServiceImplementor>(XqAdjustSettings::Instance()),
        std::make_shared<FirebaseAnalyticsServiceImplementor>(&XqFirebaseSettings::Instance()),
    };
    Services::CreateServiceSingleton<IAnalyticsManagerSettings>(std::make_shared<AnalyticsManagerSettings>(backEnds));

    // The A/B and advertising settings are both made by the country restrictions, so the hub has
    // to be able to give that service by now.
    ICountryRestrictionsService& restrictions = ServicesHub::Instance().CountryRestrictions();
    Services::CreateServiceSingleton<IAbTestServiceSettings>(
        restrictions.CreateAbTestServiceSettings("tambrel", AbTestData::Shared()));

    const auto advertising = restrictions.CreateAdvertisingManagerSettings();
    // The placements go in before the settings are registered, so whoever fetches the settings
    // finds the list complete.
    advertising->SetAdvertisingPlacements(placements);
    Services::CreateServiceSingleton<IAdvertisingManagerSettings>(advertising);
}

std::vector<AdPlacementModel> GameStart::CreateInterstitialPlacements() {
    using namespace InterstitialPlacements;
    // Each row holds a pointer to a member, which says where the flag is and not what it is. The
    // `GalleryOpen` row, for one, leads to `isNeedShowGalleryInterstitialBefore` in whatever
    // values it is applied to.
    const std::pair<const char*, bool AbTestData::*> switches[] = {
        {BeforeNineChestsScreen, &AbTestData::isNeedShow9ChestInterstitialBefore},
        {AfterNineChestsScreen, &AbTestData::isNeedShow9ChestInterstitialAfter},
        {NoThanksClickNineChestsScreen, &AbTestData::isNeedShow9ChestInterstitialNoThanks},
        {FairContinueClicked, &AbTestData::isNeedShowFairAfterContinueInterstitial},
        {GalleryTabSwitched, &AbTestData::isNeedShowGalleryTabSwitchInterstitials},
        {GalleryOpen, &AbTestData::isNeedShowGalleryInterstitialBefore},
        {GalleryClose, &AbTestData::isNeedShowGalleryInterstitialAfter},
        {ChestSkinReceivedClick, &AbTestData::isNeedShowInterstitialChestOpen},
        {BeforeRouletteScreen, &AbTestData::isNeedShowRouletteInterstitialBefore},
        {AfterRouletteScreen, &AbTestData::isNeedShowRouletteInterstitialAfter},
        {BeforePowerMeterScreen, &AbTestData::isNeedShowPowerMeterInterstitialBefore},
        {AfterPowerMeterScreen, &AbTestData::isNeedShowPowerMeterInterstitialAfter},
    };
    const std::shared_ptr<const AbTestData> values = AbTestData::Shared();
    std::vector<AdPlacementModel> placements;
    for (const auto& [name, isOn] : switches) {
        // The check keeps its own share of the values, so they outlive this function, and a flag
        // that changes in them later still counts. `isOn = isOn` is needed because C++17 can't
        // capture a structured binding by its plain name. The argument is ignored, as each check
        // already knows its flag.
        const auto check = [values, isOn = isOn](const std::string&) { return (*values).*isOn; };
        placements.push_back({AdModule::Interstitial, name, AdPlacementType::DefaultPlacement, {}, check});
    }
    return placements;
}

void GameStart::AddListeners(SceneObject& root) {
    root.Add<AnalyticsController>();
    root.Add<InterstitialAfterResultPresenter>();
    root.Add<InterstitialGalleryPresenter>();
    root.Add<InterstitialFunFairOnContinuePresenter>();
    root.Add<InterstitialOnChestInventoryItemUnlockPresenter>();
    root.Add<InterstitialRoulettePresenter>();
    root.Add<InterstitialPowerMeterPresenter>();
    root.Add<UaUpdateLevel>();
    // These three are not added to the root like the components above; each sets itself up through
    // a static call.
    UaSquareCamera::Setup();
    UaSquareCanvasScaler::Setup();
    LightRotator::Setup();
}

}  // namespace Tambrel
