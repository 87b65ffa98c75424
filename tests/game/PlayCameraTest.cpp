#include "engine/drawing/Camera.h"
#include "engine/loop/Runtime.h"
#include "engine/maths/Rotation.h"
#include "game/cameras/CameraShakesContainer.h"
#include "game/cameras/GameCamera.h"
#include "services/ServicesHub.h"
#include "services/events/GameEvents.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

TEST(CameraShakes, MoveTheCameraInsideItsRoot) {
    Runtime runtime;
    Camera& camera = SceneObject::Create("Camera").Add<Camera>();
    camera.Pose().SetPosition({1, 2, 3});
    CameraShakesContainer& shakes = GetOrAddShakesContainer(camera);
    EXPECT_EQ(&GetOrAddShakesContainer(camera), &shakes);
    EXPECT_EQ(shakes.ShakesRoot().Position(), Vector3(1, 2, 3));
    const auto offset = [&] {
        runtime.StepFor(0.1f);
        return glm::length(camera.Pose().LocalPosition());
    };

    shakes.BeginInfiniteShake(0.3f, Vector3(1), 20, 90);
    EXPECT_GT(offset(), 0);
    shakes.Punch(0.1f, {100, 0, 0}, 1, 1);  // not while the endless one runs
    runtime.StepFor(1);
    EXPECT_LT(offset(), 3);
    shakes.EndInfiniteShake();
    EXPECT_EQ(offset(), 0);

    shakes.Shake(0.3f, Vector3(1), 10, 90);
    EXPECT_GT(offset(), 0);
    shakes.EndInfiniteShake();
    EXPECT_GT(offset(), 0) << "only an endless one ends";
    runtime.StepFor(0.3f);
    EXPECT_EQ(offset(), 0) << "it ends in the middle";

    shakes.Punch(1, {100, 0, 0}, 1, 1);
    offset();
    shakes.BeginInfiniteShake(0.3f, Vector3(1), 20, 90);
    EXPECT_GT(glm::length(camera.Pose().LocalPosition()), 3) << "the endless one lets a single one run";
}

TEST(GrindingCamera, FollowsTheToy) {
    Runtime runtime;
    Scene::Load("Scenes/GrindTest");
    const Transform& root = SceneObject::Find("Shakes_root")->Pose();
    EXPECT_EQ(root.Position(), SceneObject::Find("CameraGrinderIdle")->Pose().Position())
        << "also in the first picture";
    runtime.StepFor(1.2f);
    GrindEvents& events = ServicesHub::Instance().GameEventService().GrindEvents;
    const auto isAt = [&](const char* anchor) {
        runtime.StepFor(0.3f);
        return glm::distance(root.Position(), SceneObject::Find(anchor)->Pose().Position()) < 0.01f;
    };
    EXPECT_TRUE(isAt("CameraGrinderIdle"));
    events.GrindableMovedToGrinder.Raise(true, 0.2f);
    EXPECT_TRUE(isAt("CameraGrinderCut"));
    events.GrindableMovedToGrinder.Raise(false, 0.2f);
    EXPECT_TRUE(isAt("CameraGrinderIdle"));

    const Transform& camera = SceneObject::FindFirst<Camera>()->Pose();
    events.GrindSliceMade.Raise(Vector3(0));
    runtime.StepFor(0.05f);
    EXPECT_NE(camera.LocalPosition(), Vector3(0)) << "it trembles";
    runtime.StepFor(0.2f);
    EXPECT_EQ(camera.LocalPosition(), Vector3(0));
}

TEST(CameraFraming, FillsTheViewFromSideToSide) {
    Runtime runtime({.width = 100, .height = 100});
    Camera& camera = SceneObject::Create("Camera").Add<Camera>();
    camera.fieldOfView = 60;
    EXPECT_NEAR(GetDistanceToIncludeBoundsWidth(camera, 2), 1.732f, 0.001f);
    camera.keptAspect = 2;  // on a narrower picture it still sees that width
    EXPECT_NEAR(GetDistanceToIncludeBoundsWidth(camera, 2), 0.866f, 0.001f);
}
