#include "engine/loop/Runtime.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "game/meta/gallery/ProjectileBehaviour.h"
#include "game/meta/targets/WeightedChoice.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

TEST(Projectile, FallsAsFarAtEveryFrameRate) {
    for (const float frame : {0.005f, 0.016f, 0.05f}) {
        Runtime runtime;
        ProjectileBehaviour& shot = SceneObject::Create("Shot").Add<ProjectileBehaviour>();
        shot.Initialize({.velocity = 10, .gravity = -10});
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
    shot.Initialize({.velocity = 30});
    int hits = 0;
    shot.OnHitCollider.Add([&](ProjectileBehaviour& projectile, std::span<const CastHit> met) {
        ++hits;
        EXPECT_EQ(met[0].collider->Name(), "Wall");
        DestroyNow(projectile);
    });
    shot.Shoot();
    runtime.StepFor(1, 0.1f);  // far more than one step a frame
    EXPECT_EQ(hits, 1);
    EXPECT_NEAR(object.Pose().Position().z, 19, 0.6f);
}

TEST(WeightedChoice, TakesTheHeavierMoreOften) {
    Random random(1);
    int counts[3] = {};
    const float weights[] = {0, 1, 3};
    for (int i = 0; i < 4000; ++i) ++counts[GetChoiceIndexWithWeights(weights, random)];
    EXPECT_EQ(counts[0], 0);
    EXPECT_NEAR(counts[2], 3000, 120);
    EXPECT_EQ(GetChoiceIndexWithWeights(std::vector<float>{0, 0}, random), -1);
}
