/*
 * Ties the values that an A/B test can change to the names under which content and manifests give
 * them, and keeps one shared set of them. Describe lists the names for the engine, and Instance
 * gives out the set. A field that is not listed in Describe keeps its default, whatever the data
 * says.
 */
#include "game/services/abtests/AbTestData.h"

#include "framework/singletons/PerRun.h"

using namespace Engine;

namespace Tambrel {

// Each key spells the name of its member, but the two are separate: renaming a member leaves the
// data readable, while changing a key cuts off the data that uses the old one. The odd spellings
// among the keys must therefore stay.
void AbTestData::Describe(Describer<AbTestData>& type) {
    // Both bases are named so that the object can be handled through either interface.
    type.Base<ICustomAbTestData>().Base<IAbTestData>();
    type.Field("controlSensitivityMultiplier", &AbTestData::controlSensitivityMultiplier);
    type.Field("autoRotateSpeedDegreesPerSecond", &AbTestData::autoRotateSpeedDegreesPerSecond);
    type.Field("autoAttackAngleSpeedDegreesPerSecond", &AbTestData::autoAttackAngleSpeedDegreesPerSecond);
    type.Field("controlMode", &AbTestData::controlMode);
    type.Field("incorrectProgressSpeedMultiplier", &AbTestData::incorrectProgressSpeedMultiplier);
    type.Field("attackAngleExpandTime", &AbTestData::attackAngleExpandTime);
    type.Field("attackAngleStart", &AbTestData::attackAngleStart);
    type.Field("attackAngleExpandStiffness", &AbTestData::attackAngleExpandStiffness);
    type.Field("cannonAngleArrowSpeedMultiplier", &AbTestData::cannonAngleArrowSpeedMultiplier);
    type.Field("cannonShotSpeedMultiplier", &AbTestData::cannonShotSpeedMultiplier);
    type.Field("cannonShotDamageMultiplier", &AbTestData::cannonShotDamageMultiplier);
    type.Field("keyTargetIndex", &AbTestData::keyTargetIndex);
    type.Field("levels", &AbTestData::levels);
    type.Field("levelRewardTickets", &AbTestData::levelRewardTickets);
    type.Field("minLevelForRateUsShowing", &AbTestData::minLevelForRateUsShowing);
    type.Field("isNeedShow9ChestInterstitialBefore", &AbTestData::isNeedShow9ChestInterstitialBefore);
    type.Field("isNeedShow9ChestInterstitialAfter", &AbTestData::isNeedShow9ChestInterstitialAfter);
    type.Field("isNeedShow9ChestInterstitialNoThanks", &AbTestData::isNeedShow9ChestInterstitialNoThanks);
    type.Field("isNeedShowInterstitialChestOpen", &AbTestData::isNeedShowInterstitialChestOpen);
    type.Field("isNeedShowFairAfterContinueInterstitial", &AbTestData::isNeedShowFairAfterContinueInterstitial);
    type.Field("isNeedShowGalleryTabSwitchInterstitials", &AbTestData::isNeedShowGalleryTabSwitchInterstitials);
    type.Field("isNeedShowRouletteInterstitialBefore", &AbTestData::isNeedShowRouletteInterstitialBefore);
    type.Field("isNeedShowRouletteInterstitialAfter", &AbTestData::isNeedShowRouletteInterstitialAfter);
    type.Field("isNeedShowPowerMeterInterstitialBefore", &AbTestData::isNeedShowPowerMeterInterstitialBefore);
    type.Field("isNeedShowPowerMeterInterstitialAfter", &AbTestData::isNeedShowPowerMeterInterstitialAfter);
    type.Field("isNeedShowGalleryInterstitialAfter", &AbTestData::isNeedShowGalleryInterstitialAfter);
    type.Field("isNeedShowGalleryInterstitialBefore", &AbTestData::isNeedShowGalleryInterstitialBefore);
    type.Field("bestPrizeOpenIndices", &AbTestData::bestPrizeOpenIndices);
    type.Field("mainCharacterType", &AbTestData::mainCharacterType);
    type.Field("rouletteRefreshSeconds", &AbTestData::rouletteRefreshSeconds);
    type.Field("rouletteUnlockLevel", &AbTestData::rouletteUnlockLevel);
    type.Field("rouletteTicketRewards", &AbTestData::rouletteTicketRewards);
    type.Field("rouletteNoSkinTicketsMultiplier", &AbTestData::rouletteNoSkinTicketsMultiplier);
}
ENGINE_REGISTER(AbTestData);

// Callers share one object and get a reference to it, so a value changed through one reference is
// seen through the others.
AbTestData& AbTestData::Instance() {
    // Wraps the pointer so that making a Holder also makes the values. Without the initializer
    // PerRun would hold a null pointer, and the dereference below would fail.
    struct Holder {
        std::shared_ptr<AbTestData> values = std::make_shared<AbTestData>();
    };
    static PerRun<Holder> instance;
    // The reference is good for as long as the Holder or another owner keeps the object alive.
    return *instance->values;
}

}  // namespace Tambrel
