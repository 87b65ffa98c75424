#include "app/App.h"
#include "engine/canvas/Button.h"
#include "engine/core/Log.h"
#include "engine/maths/Rotation.h"
#include "engine/meshes/Fracture.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/Label.h"
#include "framework/diagnostics/CustomDebug.h"
#include "game/StartedGame.h"
#include "game/cameras/CameraCombinedFollowDistantly.h"
#include "game/cameras/CameraMortar.h"
#include "game/cameras/CameraStayCannon.h"
#include "game/level/LevelAnchors.h"
#include "game/level/LevelController.h"
#include "game/shooting/ShootingGalleryController.h"
#include "game/shooting/targets/TargetDef.h"
#include "game/shooting/targets/behaviours/DefaultTargetBehaviour.h"
#include "services/ServicesHub.h"
#include "services/abtests/AbTestData.h"
#include "services/levels/ILevelService.h"
#include "ui/screens/hud/ShootingGalleryScreen.h"

#include <gtest/gtest.h>

#include <set>

using namespace Engine;
using namespace Tambrel;

TEST(ShotCamera, FliesBesideTheShotFromPlaceToPlace) {
    App runtime;
    AbTestData::Instance().levels = "a1";
    StartTheGame(runtime);
    runtime.StepFor(0.1f);
    const auto& targets =
        ServicesHub::Instance().LevelService().ActiveLevel()->ShootingGalleryController().TargetsInfo().Targets();
    const float way = targets.front()->DistanceFromStart();  // a shot without any strength ends there

    Transform& shot = SceneObject::Create("Shot").Pose();
    shot.SetAngles({0, 180, 0});
    Transform& camera = SceneObject::Create("Camera").Pose();
    camera.SetPosition({0, 5, 20});
    auto& motion = camera.Owner().Add<CameraCombinedFollowDistantly>();
    // Before the shot the camera stood 10 behind the muzzle.
    motion.Initialize(
        glm::translate(Matrix4(1), Vector3(0, 0, -10)),
        {{.InitialOffset = {1, 0, 0}},
         {.InitialOffset = {-1, 0, 0}},
         {.InitialOffset = {0, 2, 0}, .InitialRotationOffset = {0, 90, 0}, .EndTargetOffset = {0, 3, -8}}});
    motion.SetTarget(shot);
    EXPECT_THROW(motion.SetTarget(shot), InvalidOperation);

    const auto isSeenAt = [&](const Vector3& place) {
        return glm::distance(shot.PointToLocal(camera.Position()), place) < 0.01f;
    };
    runtime.StepFor(0.25f);
    EXPECT_TRUE(isSeenAt({1, 0, -10}));
    {
        const LogCapture log;
        motion.LogOffsets();
        EXPECT_EQ(log.Contains("Position [1, 0, 0] Rotation [0, 0, 0]"), CustomDebug::Enable) << log.Text();
    }
    // Each further place gets half of the way that the shot is expected to fly, whatever its speed.
    shot.Translate({0, 0, way * 0.6f});
    runtime.Step();
    EXPECT_TRUE(isSeenAt({-1, 0, -10}));
    shot.Translate({0, 0, way / 4});
    runtime.Step();
    EXPECT_TRUE(isSeenAt({-0.5f, 1, -10}));
    shot.Translate({0, 0, way / 2});
    runtime.Step();
    EXPECT_TRUE(isSeenAt({0, 2, -10}));
    EXPECT_LT(AngleBetween(camera.Forward(), shot.Right()), 0.1f);
    shot.Translate({0, 0, 50});
    runtime.Step();
    EXPECT_TRUE(isSeenAt({0, 2, -10})) << "it stays beside a shot that comes further";

    motion.Finish();
    runtime.StepFor(1.1f);
    EXPECT_TRUE(isSeenAt({0, 3, -8}));
    EXPECT_FALSE(camera.Get<CameraCombinedFollowDistantly>());
}

TEST(ShotCamera, MayStayBesideTheCannonUntilTheShotHasEnded) {
    Runtime runtime;
    Transform& shot = SceneObject::Create("Shot").Pose();
    Transform& camera = SceneObject::Create("Camera").Pose();
    auto& motion = camera.Owner().Add<CameraStayCannon>();
    motion.SetTarget(shot);
    runtime.StepFor(0.3f);
    for (const float way : {0.0f, 50.0f}) {
        shot.Translate({0, 0, -way});
        runtime.Step();
        EXPECT_LT(glm::distance(camera.Position(), Vector3(3.7f, 2.4f, 0)), 0.001f);
    }
    motion.Finish();
    runtime.StepFor(1.1f);
    EXPECT_LT(glm::distance(camera.Position(), Vector3(0, 3, -35)), 0.001f);
    EXPECT_FALSE(camera.Get<CameraStayCannon>());
}

TEST(ShotCamera, FloatsAboveAMortarsShot) {
    Runtime runtime;
    Transform& shot = SceneObject::Create("Shot").Pose();
    Transform& camera = SceneObject::Create("Camera").Pose();
    auto& motion = camera.Owner().Add<CameraMortar>();
    runtime.StepFor(0.3f);  // it has risen behind the cannon
    const Vector3 start = camera.Position();
    motion.SetTarget(shot);
    for (const bool isPaused : {true, false}) {
        isPaused ? motion.Pause() : motion.Resume();
        shot.Translate({0, 2, -5});
        runtime.Step();
    }
    EXPECT_LT(glm::distance(camera.Position(), start + Vector3(0, 2, -5)), 0.001f);
    camera.SetAngles({0, 90, 0});
    const LogCapture log;
    motion.LogOffsets();
    EXPECT_EQ(log.Contains("Offset [0, -2, 5] Rotation [0, 90, 0]"), CustomDebug::Enable) << log.Text();
}

TEST(ShotCamera, SeesAShortShotWithoutTheCannonsBack) {
    App runtime;
    AbTestData::Instance().levels = "a1";
    StartTheGame(runtime);
    LevelAnchors& level = ServicesHub::Instance().LevelService().ActiveLevel()->GetAnchors();
    const Transform& muzzle = level.CannonPhysicsRoot();
    for (const float flown : {11.0f, 4.0f}) {
        Transform& shot = SceneObject::Create("Shot").Pose();
        shot.SetPositionAndRotation(muzzle.PointToWorld({0, 0, flown}), muzzle.Rotation());
        auto& motion = SceneObject::Create("Camera").Add<CameraCombinedFollowDistantly>();
        motion.Initialize(Matrix4(1), {{.EndTargetOffset = {0, 2, -12}}});
        motion.SetTarget(shot);
        motion.Finish();
        EXPECT_EQ(level.CannonRotateYawRoot().Owner().IsActive(), flown > 10) << flown;
    }
}

TEST(ShotCamera, KnowsHowFarAShotWillCome) {
    App runtime;
    std::vector<Ref<TargetDef>> row;
    for (int i = 0; i < 4; ++i) {
        SceneObject& target = SceneObject::Create("Target");
        target.Add<Fracture>();
        if (i != 1) target.Add<DefaultTargetBehaviour>();  // a key stops nothing
        row.emplace_back(&target.Add<TargetDef>());
        row.back()->Initialize({.Index = i, .Health = 0.3f, .DistanceFromStart = 8.0f * static_cast<float>(i + 1)});
    }
    struct Case {
        float damage, distance;
    };
    for (const Case& c : {Case{0, 8}, {0.4f, 24}, {0.7f, 32}, {5, 32}}) {
        EXPECT_EQ(CameraCombinedFollowDistantly::CalcFinalTargetDistance(row, c.damage), c.distance) << c.damage;
    }
}

TEST(ShotCamera, ADesignersButtonGoesThroughAllOfThem) {
    using Mode = ShootingGalleryCameraMode;
    App runtime;
    StartTheGame(runtime);
    GameManager::Instance()->RequestGameState(GameStateType::ShootingGallery);
    runtime.StepFor(0.5f);
    Button& button = *SceneObject::FindFirst<ShootingGalleryScreen>()->Pose().Find("Safe/Camera")->Get<Button>();
    const int errors = Log::ErrorCount();
    std::set<std::string> seen;
    for (int mode = static_cast<int>(Mode::CameraModeMin); mode <= static_cast<int>(Mode::CameraModeMax); ++mode) {
        button.Click();
        seen.insert(button.GetBelow<Label>(true)->Text());
        runtime.Step();
    }
    EXPECT_EQ(seen.size(), static_cast<size_t>(Mode::CameraModeMax)) << "the last one leads to the first";
    EXPECT_EQ(Log::ErrorCount(), errors);
}
