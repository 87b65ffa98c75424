#include "engine/loop/Runtime.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "game/shooting/cannon/CannonShot.h"
#include "game/shooting/cannon/LevelWall.h"
#include "game/shooting/cannon/ShotPhysics.h"
#include "game/shooting/targets/TargetDef.h"
#include "services/ServicesHub.h"
#include "services/events/GameEvents.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

namespace {

// A cannon without a level: a shot flies at whatever stands in its way, and a diary tells what came of it.
struct CannonShotTest : testing::Test {
    CannonShotTest() {
        ServicesHub::Instance().WakeListeners();  // one of them gives the shots their strength
        ShootEvents& shots = events.ShootEvents;
        const auto tell = [this](const char* what) {
            return [this, what](const ShootGrindableHitInfo& hit) {
                diary += what + std::to_string(hit.TargetDef->Index()) + " ";
            };
        };
        subscriptions.push_back(shots.TargetDestroyed.Subscribe(tell("breaks ")));
        subscriptions.push_back(shots.TargetDamaged.Subscribe(tell("cracks ")));
        subscriptions.push_back(shots.WallHit.Subscribe([this](const WallHitEventInfo&) { diary += "wall "; }));
        subscriptions.push_back(shots.ShootFinished.Subscribe([this](const ShootFinishEventInfo& shot) {
            diary += "ends at " + (shot.FinalTarget ? std::to_string(shot.FinalTarget->Index()) : "none");
            shot.CannonShot->GetShotPhysics().Stop();
        }));
    }

    TargetDef& AddTarget(float distance, float health) {
        SceneObject& target = SceneObject::Create("Target");
        target.Pose().SetPosition({0, 0, distance});
        target.Add<BoxCollider>();
        auto& definition = target.Add<TargetDef>();
        definition.Initialize({.Index = targets++, .Health = health});
        return definition;
    }
    void AddWall(float distance) {
        SceneObject& wall = SceneObject::Create("Wall");
        wall.Pose().SetPosition({0, 0, distance});
        wall.Add<BoxCollider>();
        wall.Add<LevelWall>();
    }

    // What happens to a shot with this much strength.
    std::string Shoot(float strength, float seconds = 3) {
        events.GrindEvents.GrindFinished.Raise({.CorrectProgress = strength / 1.1f});  // a good aim adds a tenth
        events.ShootEvents.AimFinished.Raise({.AimZone = AimZone::Green});
        auto& carrier = SceneObject::Create("Carrier").Add<CannonShotPhysics>();
        SceneObject::Create("Toy", &carrier.Pose()).Add<CannonShot>();
        carrier.Shoot();
        runtime.StepFor(seconds);
        return diary;
    }

    Runtime runtime;
    IGameEventService& events = ServicesHub::Instance().GameEventService();
    std::vector<Subscription> subscriptions;
    std::string diary;
    int targets = 0;
};

}  // namespace

TEST_F(CannonShotTest, BreaksTargetsUntilItsStrengthIsUsedUp) {
    for (const float distance : {5.0f, 9.0f, 13.0f}) AddTarget(distance, 0.4f);
    AddWall(20);
    EXPECT_EQ(Shoot(0.7f), "breaks 0 cracks 1 ends at 1");
}

TEST_F(CannonShotTest, StopsAtTheWallWhenNothingWithstands) {
    AddTarget(5, 0.4f);
    AddTarget(9, 0);  // a key takes no strength
    AddWall(14);
    EXPECT_EQ(Shoot(0.9f), "breaks 0 breaks 1 wall ends at 1");
}

TEST_F(CannonShotTest, WithoutStrengthItOnlyBumps) {
    AddTarget(5, 0.4f);
    AddWall(14);
    EXPECT_EQ(Shoot(0), "ends at 0");
}

TEST_F(CannonShotTest, OnlyTheMarkedPartOfATargetCounts) {
    TargetDef& target = AddTarget(5, 0.4f);
    SceneObject& heart = SceneObject::Create("Heart", &target.Pose());
    heart.Pose().SetLocalPosition({8, 0, 0});
    heart.Add<BoxCollider>();
    heart.Add<TargetHitCollider>();
    AddWall(14);
    EXPECT_EQ(Shoot(1), "wall ends at none");
}

// Else the level would wait for it for ever.
TEST_F(CannonShotTest, EndsEvenWhereNothingStopsIt) { EXPECT_EQ(Shoot(1, 20), "ends at none"); }
