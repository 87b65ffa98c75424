#include "engine/loop/Runtime.h"
#include "engine/scene/SceneObject.h"
#include "game/shooting/targets/TargetDef.h"
#include "services/ServicesHub.h"
#include "services/abtests/AbTestData.h"
#include "services/events/GameEvents.h"
#include "services/player/ICurrencyService.h"
#include "services/player/IPlayerDataService.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"
#include "services/scoring/IResultService.h"
#include "services/scoring/IShootingService.h"

#include <gtest/gtest.h>

#include <limits>

using namespace Engine;
using namespace Tambrel;

namespace {

// Plays levels by what they say, without building them.
struct LevelServicesTest : testing::Test {
    LevelServicesTest() {
        shooting = &ServicesHub::Instance().ShootingService();
        result = &ServicesHub::Instance().ResultService();
        events = &ServicesHub::Instance().GameEventService();
        result->Reset();
    }
    void Grind(float progress) { events->GrindEvents.GrindFinished.Raise({progress, 0}); }
    void Aim(AimZone zone) { events->ShootEvents.AimFinished.Raise({.AimZone = zone}); }

    Runtime runtime;
    IShootingService* shooting;
    IResultService* result;
    IGameEventService* events;
};

}  // namespace

TEST_F(LevelServicesTest, AGoodShotWinsThreeStars) {
    Grind(1);
    Aim(AimZone::Green);
    EXPECT_EQ(result->OriginalScore(), 10);
    EXPECT_EQ(result->JudgesScores().size(), 3u);
    EXPECT_FLOAT_EQ(shooting->Damage(), 1.1f);
    events->ShootEvents.ShootFinished.Raise({});
    EXPECT_EQ(result->StarsReward(), 3);
    EXPECT_EQ(result->TotalTicketsReward(), 45);
    EXPECT_EQ(ServicesHub::Instance().CurrencyService().GetHammers(), 3);
    EXPECT_EQ(ServicesHub::Instance().CurrencyService().GetMoney(), 0) << "the result screen pays the tickets";
}

TEST_F(LevelServicesTest, ABossEndsWithItsOwnEvents) {
    AbTestData::Instance().levels = "c1";
    for (const float ground : {1.0f, 0.5f}) Grind(ground);
    Aim(AimZone::Green);
    EXPECT_FLOAT_EQ(shooting->Damage(), 0.4f);
    EXPECT_EQ(result->OriginalScore(), 10);
    events->ShootEvents.ShootFinished.Raise({});
    EXPECT_EQ(result->StarsReward(), 0) << "there is another toy to shoot";
    Aim(AimZone::Green);
    EXPECT_EQ(result->OriginalScore(), 5) << "toys are shot in the order in which they were ground";
    events->BossEvents.LevelLost.Raise();
    EXPECT_EQ(result->StarsReward(), 0);
    events->BossEvents.LevelWon.Raise();
    EXPECT_GT(result->StarsReward(), 0);
}

TEST_F(LevelServicesTest, KindsOfLevelsDiffer) {
    struct Case {
        const char* kind;
        float damage;
        int score;
        bool endsWithTheShot;
    };
    const Case cases[] = {
        {"default", 0, 7, true},  // the row is too short for this aim
        {"bonus", 0, 7, true},     {"boss", 0.36f, 7, false}, {"minigun", std::numeric_limits<float>::max(), 7, false},
        {"mortar", 0.9f, 7, true}, {"curves", 0, 6, true},
    };
    AbTestData::Instance().levels = "a1,b1,c1,d1,e1,f1";
    for (int level = 0; const Case& c : cases) {
        ServicesHub::Instance().PrefsService().SetInt(PrefsKeys::CurrentLevel, ++level);
        result->Reset();
        Grind(1);
        Aim(AimZone::LightGreen1);
        EXPECT_FLOAT_EQ(shooting->Damage(), c.damage) << c.kind;
        EXPECT_EQ(result->OriginalScore(), c.score) << c.kind;
        const int hammers = ServicesHub::Instance().CurrencyService().GetHammers();
        events->ShootEvents.ShootFinished.Raise({});
        EXPECT_EQ(ServicesHub::Instance().CurrencyService().GetHammers() > hammers, c.endsWithTheShot) << c.kind;
    }
}

TEST_F(LevelServicesTest, AKeyCountsOncePerLevel) {
    TargetDef& key = SceneObject::Create("Key").Add<TargetDef>();
    key.Initialize({.TargetType = TargetType::Surprise_Key});
    events->ShootEvents.TargetDestroyed.Raise({nullptr, &key, nullptr});
    EXPECT_EQ(ServicesHub::Instance().CurrencyService().GetKeys(), 1);
    EXPECT_EQ(ServicesHub::Instance().PlayerDataService().KeyEarnLatestLevel(), 1);
}

TEST(ServicesHub, HasEveryService) {
    Runtime runtime;
    ServicesHub& hub = ServicesHub::Instance();
    hub.AssetServices(), hub.Chests(), hub.CountryRestrictions(), hub.CurrencyService(), hub.FunFairDecor();
    hub.FunFairUnlockService(), hub.FunFairVisualService(), hub.GameEventService(), hub.InventoryService();
    hub.LevelExitService(), hub.LevelService(), hub.LobbyRoomService(), hub.LobbyUnlockService();
    hub.LocalNotificationsService(), hub.PlayerDataService(), hub.PowerMeterService(), hub.PrefsService(), hub.RateUs();
    hub.ResultService(), hub.RouletteService(), hub.ScreenService(), hub.ShootingService(), hub.ShopService();
    hub.Sounds(), hub.TimeService(), hub.Trophies(), hub.UaService(), hub.VibrationService();
}
