#include "engine/loop/Runtime.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "game/shooting/cannon/HitTests.h"
#include "game/shooting/cannon/ProjectileBehaviour.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

TEST(Projectile, FallsAsFarAtEveryFrameRate) {
    for (const float frame : {0.005f, 0.016f, 0.05f}) {
        Runtime runtime;
        ProjectileBehaviour& shot = SceneObject::Create("Shot").Add<OrientedProjectileBehaviour>();
        shot.Initialize(10, nullptr, -10);
        shot.Shoot();
        runtime.StepFor(1, frame);
        EXPECT_NEAR(shot.Pose().Position().z, 10, 0.01f) << frame;
        EXPECT_NEAR(shot.Pose().Position().y, -5, 0.01f) << frame;
        EXPECT_GT(shot.Pose().Angles().x, 40) << "it looks where it flies";
    }
}

TEST(Projectile, StopsWhereItMetSomething) {
    Runtime runtime;
    SceneObject& wall = SceneObject::Create("Wall");
    wall.Pose().SetPosition({0, 0, 20});
    wall.Add<BoxCollider>();

    SceneObject& object = SceneObject::Create("Shot");
    ProjectileBehaviour& shot = object.Add<ProjectileBehaviour>();
    shot.Initialize(30, std::make_unique<SphereCastProvider>(0.5f, 0.5f));
    int hits = 0;
    shot.OnHitCollider.Add([&](ProjectileBehaviour& projectile, std::span<const HitTestResult> met) {
        ++hits;
        EXPECT_EQ(met[0].Collider->Name(), "Wall");
        DestroyNow(projectile);
    });
    shot.Shoot();
    runtime.StepFor(1, 0.1f);  // far more than one step a frame
    EXPECT_EQ(hits, 1);
    EXPECT_NEAR(object.Pose().Position().z, 19, 0.6f);
}
