#include "TestFolder.h"
#include "engine/core/Log.h"
#include "engine/loop/Runtime.h"
#include "engine/resources/Resources.h"
#include "services/data/levels/LevelAssetsV1.h"
#include "services/levels/LevelGroups.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

TEST(LevelOrder, ReadsTypeNumberAndCamera) {
    struct Case {
        const char* item;
        LevelType type;
        int index;
        int camera;
    };
    const Case cases[] = {
        {"a1s", LevelType::Default, 0, 19},    {"a2aa", LevelType::Default, 1, 27}, {"e1af", LevelType::Mortar, 0, 32},
        {"d2", LevelType::Minigun, 1, 0},      {"c1j", LevelType::Boss, 0, 10},     {" b2c", LevelType::Bonus, 1, 3},
        {"f3ag", LevelType::ShotCurves, 2, 0},  // there is no camera 33
        {"xy7", LevelType::Default, 6, 0},
    };
    for (const Case& c : cases) {
        const LevelInfo level = LevelGroups(c.item).GetLevelInfo(1);
        EXPECT_EQ(level, (LevelInfo{c.type, c.index, static_cast<ShootingGalleryCameraMode>(c.camera)})) << c.item;
    }
}

TEST(LevelOrder, GoesRoundAndSurvivesNonsense) {
    const LevelGroups two("a1s,d2");
    EXPECT_EQ(two.GetLevelIndex(3), 0);
    EXPECT_EQ(two.GetLevelIndex(4), 1);

    for (const char* order : {"", "a1,", "a0", "level", "a99999999999"}) {
        LogCapture log;
        EXPECT_EQ(LevelGroups(order).GetLevelsCount(), 30) << order;
        EXPECT_EQ(log.Count(LogLevel::Error), 1) << order;
    }
}

TEST(LevelOrder, EveryLevelHasItsData) {
    Runtime runtime;
    const LevelGroups order("");  // the built-in one
    for (int i = 0; i < order.GetLevelsCount(); ++i) {
        const LevelInfo& level = order.GetLevelInfoByIndex(i);
        EXPECT_EQ(level.LevelData()->LevelType(), level.LevelType) << "level " << i + 1;
    }
}

TEST(LevelFiles, OfTheFirstFormCanStillBeRead) {
    const TestFolder content;
    content.Write("Row.yaml", R"(
class: DefaultLevelAssetDataV1
shootingMode: Minigun
cannonPhysicsType: Mortar
mortarAimToRotation: {Green: 57}
targets: [{levelColor: "#FF0000"}]
)");
    content.Write("Boss.yaml", R"(
class: BossLevelAssetDataV1
bossTargetType: Boss_Diamond
damages: {Yellow3: 10}
grindables: [Bat, Bone]
)");
    Runtime runtime({.contentFolder = content});
    const auto row = Resources::Load<DefaultLevelAssetDataV1>("Row");
    ASSERT_TRUE(row);
    EXPECT_EQ(row->shootingMode, ShootingMode::Minigun);
    EXPECT_EQ(row->cannonPhysicsType, CannonPhysicsType::Mortar);
    EXPECT_EQ(row->mortarAimToRotation.At(AimZone::Green), 57);
    EXPECT_EQ(row->targets.at(0).levelColor, Colour(1, 0, 0, 1));

    const auto boss = Resources::Load<BossLevelAssetDataV1>("Boss");
    ASSERT_TRUE(boss);
    EXPECT_EQ(boss->GetDamageByZone(AimZone::Yellow3), 10);
    EXPECT_EQ(boss->GetGrindables().size(), 2u);
    EXPECT_EQ(BossLevelAssetDataV1::GetEnvironmentType(boss->GetBossTargetType()), EnvironmentType::BossDiamond);
    EXPECT_THROW(BossLevelAssetDataV1::GetEnvironmentType(TargetType::Common_Lamp), InvalidOperation);
}
