#pragma once
#include "engine/describe/Enumeration.h"
#include "framework/contracts/AbTests.h"
#include "framework/contracts/Advertising.h"
#include "framework/singletons/Singleton.h"
#include "services/abtests/ControlMode.h"

namespace Tambrel {

ENGINE_ENUM(MainCharacterType, int, None = 0, Kestrum = 1, Pelgo = 2)

// Values of the game that the A/B manifest may change for some players; it knows them by these names.
struct ICustomAbTestData : IAbTestData {
    // Grinding
    float controlSensitivityMultiplier = 1;
    float autoRotateSpeedDegreesPerSecond = 1440;
    float autoAttackAngleSpeedDegreesPerSecond = -20;
    ControlMode controlMode = ControlMode::AutoRotateAndTilt;
    float incorrectProgressSpeedMultiplier = 1;
    float attackAngleExpandTime = 0;  // seconds in which the stick's steepest angle grows to its full value
    float attackAngleStart = 20;      // degrees
    float attackAngleExpandStiffness = 4;

    // Shooting
    float cannonAngleArrowSpeedMultiplier = 1;
    float cannonShotSpeedMultiplier = 1;
    float cannonShotDamageMultiplier = 1.1f;
    int keyTargetIndex = -1;  // the place of the key in the row; below 0 it is the last

    // Levels
    std::string levels =  // see LevelGroups
        "a1s,a2aa,e1af,a3w,a4ab,d2,a5q,a6u,a7ac,c1j,a8z,a9ad,e2af,a10v,a11r,d3,a12z,a13s,a14t,c2j,"
        "a15aa,a16y,e3af,a17w,a18u,b5ab,a19v,a20ad,a21q,c3j";
    int levelRewardTickets = 45;  // for three stars
    int minLevelForRateUsShowing = 2;

    // Interstitials, by the places where they may show
    bool isNeedShow9ChestInterstitialBefore = false;
    bool isNeedShow9ChestInterstitialAfter = false;
    bool isNeedShow9ChestInterstitialNoThanks = false;
    bool isNeedShowInterstitialChestOpen = false;
    bool isNeedShowFairAfterContinueInterstitial = false;
    bool isNeedShowGalleryTabSwitchInterstitials = false;
    bool isNeedShowRouletteInterstitialBefore = false;
    bool isNeedShowRouletteInterstitialAfter = false;
    bool isNeedShowPowerMeterInterstitialBefore = false;
    bool isNeedShowPowerMeterInterstitialAfter = false;
    bool isNeedShowGalleryInterstitialAfter = false;
    bool isNeedShowGalleryInterstitialBefore = false;

    // Rewards
    // After how many of the nine chests the best prize comes, in turn.
    std::vector<int> bestPrizeOpenIndices = {3, 5, 6, 7, 4, 6, 4, 7, 6};
    MainCharacterType mainCharacterType = MainCharacterType::Pelgo;
    float rouletteRefreshSeconds = 12 * 60 * 60;
    int rouletteUnlockLevel = 8;
    std::vector<int> rouletteTicketRewards = {10, 20, 30, 40, 50, 60, 70, 100};
    float rouletteNoSkinTicketsMultiplier = 1;  // for tickets in place of a skin when the player has them all
};

// The values that this player plays with.
//
// Read them from the one instance each time you need them: the A/B service fills it before the game starts.
struct AbTestData final : ICustomAbTestData, Singleton<AbTestData> {
    static void Describe(Engine::Describer<AbTestData>& type);
};

}  // namespace Tambrel

// The game's own objects among those that the A/B service has filled. An error until it is ready.
namespace Tambrel::AbTestServiceExtension {

// The same object as AbTestData::Instance().
inline AbTestData& GetAbTestData(IAbTestService& service) { return service.GetTestData<AbTestData>(); }

inline IAbTestRewardSettingsData& GetRewardedVideoSettingsData(IAbTestService& service) {
    return service.GetTestData<IAbTestRewardSettingsData>();
}

}  // namespace Tambrel::AbTestServiceExtension
