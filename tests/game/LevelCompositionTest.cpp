#include "app/App.h"
#include "engine/drawing/Background.h"
#include "engine/drawing/Camera.h"
#include "engine/scene/SceneObject.h"
#include "game/StartedGame.h"
#include "game/assets/PlayAssets.h"
#include "game/level/LevelAnchors.h"
#include "game/level/LevelController.h"
#include "game/level/modes/GrindablesRack.h"
#include "services/ServicesHub.h"
#include "services/abtests/AbTestData.h"
#include "services/assets/IAssetServices.h"
#include "services/levels/ILevelService.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

TEST(LevelComposition, EachKindOfLevelGetsItsParts) {
    using Mode = ShootingGalleryCameraMode;
    struct Case {
        const char* level;
        char kind;  // s: one shot, b: boss, m: minigun
        bool judges;
        Mode camera;
    };
    const Case cases[] = {
        {"a1", 's', false, Mode::FollowBack},
        {"a1d", 's', false, Mode::FollowRight},  // the level order's mode goes before the level's own
        {"b1", 's', true, Mode::FollowBackFarBack},
        {"c1", 'b', false, Mode::FollowBackFar},
        {"d1a", 'm', false, Mode::StayNearCannon},  // whatever anybody says
        {"e1", 's', false, Mode::Mortar},
        {"f1", 's', true, Mode::FollowTop},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.level);
        App runtime;
        AbTestData::Instance().levels = c.level;
        StartTheGame(runtime);
        const LevelController* level = ServicesHub::Instance().LevelService().ActiveLevel();
        ASSERT_TRUE(level);
        EXPECT_EQ(level->SingleShotModeController() != nullptr, c.kind == 's');
        EXPECT_EQ(level->BossModeController() != nullptr, c.kind == 'b');
        EXPECT_EQ(level->MinigunShotModeController() != nullptr, c.kind == 'm');
        EXPECT_EQ(level->JudgesController() != nullptr, c.judges);
        EXPECT_EQ(level->StartShootingGalleryCameraMode(), c.camera);
    }
}

TEST(LevelComposition, ASkyOfItsOwnGoesWithTheLevel) {
    App runtime;
    AbTestData::Instance().levels = "b5,a1";
    StartTheGame(runtime);
    const Camera& camera = GameManager::Instance()->GameCamera();
    ASSERT_TRUE(camera.Get<Skybox>());
    EXPECT_TRUE(camera.Get<Skybox>()->material);
    EXPECT_EQ(camera.clear, CameraClear::Skybox);
    ServicesHub::Instance().PrefsService().SetInt(PrefsKeys::CurrentLevel, 2);
    GameManager::Instance()->RequestGameState(GameStateType::Reset);
    runtime.StepFor(0.5f);
    EXPECT_EQ(ServicesHub::Instance().LevelService().ActiveLevel()->LevelInfo().LevelType, LevelType::Default);
    EXPECT_FALSE(camera.Get<Skybox>());
}

TEST(LevelComposition, TheCannonsRestingPlaceStaysWhenItTurns) {
    App runtime;
    StartTheGame(runtime);
    LevelAnchors& anchors = ServicesHub::Instance().LevelService().ActiveLevel()->GetAnchors();
    const Transform& start = anchors.StartCannonPhysicsRoot();
    const Vector3 position = start.Position();
    anchors.CannonRotateYawRoot().Rotate(Direction::Up, 40);
    EXPECT_EQ(&anchors.StartCannonPhysicsRoot(), &start);
    EXPECT_EQ(start.Position(), position);
    EXPECT_NE(anchors.CannonPhysicsRoot().Position(), position);
}

TEST(GrindablesRack, TheToysStandInTheMiddle) {
    App runtime;
    GrindablesRack& rack = ServicesHub::Instance().AssetServices().Boss().InstantiateRack(nullptr);
    struct Case {
        int used, index;
        const char* slot;
    };
    const Case cases[] = {{3, 0, "Slot1"}, {3, 2, "Slot3"}, {5, 4, "Slot4"}, {2, 0, "Slot1"}};
    for (const Case& c : cases) {
        rack.Initialize(c.used);
        EXPECT_EQ(rack.GetSlot(c.index).Name(), c.slot) << c.used;
        EXPECT_THROW(rack.GetSlot(c.used), ArgumentOutOfRange);
    }
}
