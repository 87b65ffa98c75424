#include "app/App.h"
#include "engine/core/Log.h"
#include "engine/drawing/Camera.h"
#include "engine/maths/Random.h"
#include "engine/maths/Rotation.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "game/StartedGame.h"
#include "game/assets/PlayAssets.h"
#include "game/cameras/CameraMortarController.h"
#include "game/cameras/GameCamera.h"
#include "game/level/LevelAnchors.h"
#include "game/level/LevelController.h"
#include "game/shooting/ShootingGalleryController.h"
#include "game/shooting/aim/AimControllers.h"
#include "game/shooting/cannon/Cannon.h"
#include "game/shooting/cannon/CannonBars.h"
#include "game/shooting/cannon/CannonShot.h"
#include "game/shooting/cannon/LevelWall.h"
#include "game/shooting/targets/MinigunTargetsMoveController.h"
#include "services/ServicesHub.h"
#include "services/abtests/AbTestData.h"
#include "services/assets/IAssetServices.h"
#include "services/data/DataHub.h"
#include "services/data/ShootingGalleryData.h"
#include "services/data/levels/LevelAssets.h"
#include "services/events/GameEvents.h"
#include "services/levels/ILevelService.h"

#include <gtest/gtest.h>

#include <algorithm>

using namespace Engine;
using namespace Tambrel;

namespace {

// A whole level whose toys are ground at once.
struct Gallery {
    explicit Gallery(const char* levels, unsigned seed = 1) : runtime({.seed = seed}) {
        AbTestData::Instance().levels = levels;
        created = events.GrindEvents.GrindableCreated.Subscribe([this] { hasNewToy = true; });
        StartTheGame(runtime);
    }
    void GrindAll() {
        for (int i = 0; i < 12 * 60 && !Controller().IsCannonLoaded(); ++i) {
            if (std::exchange(hasNewToy, false)) events.GrindEvents.GrindFinished.Raise({.CorrectProgress = 0.8f});
            runtime.Step();
        }
    }
    LevelController& Level() { return *ServicesHub::Instance().LevelService().ActiveLevel(); }
    ShootingGalleryController& Controller() { return Level().ShootingGalleryController(); }

    App runtime;
    IGameEventService& events = ServicesHub::Instance().GameEventService();
    Subscription created;
    bool hasNewToy = false;
};

}  // namespace

TEST(Gallery, EveryShotOfEveryKindOfLevelEnds) {
    for (const char* level : {"a1", "b1", "c1", "d1", "e1", "f1"}) {
        for (unsigned seed = 1; seed <= 3; ++seed) {
            SCOPED_TRACE(level + std::string(" seed ") + std::to_string(seed));
            const int errors = Log::ErrorCount();
            Gallery gallery(level, seed);
            int ended = 0;
            const Subscription finished =
                gallery.events.ShootEvents.ShootFinished.Subscribe([&](const ShootFinishEventInfo&) { ++ended; });
            gallery.GrindAll();
            ASSERT_TRUE(gallery.Controller().IsCannonLoaded());
            gallery.runtime.StepFor(Random::Shared().Float(0, 1.5f));  // any aim
            gallery.Controller().StartCannonShot();
            for (int i = 0; i < 8 * 60 && !ended; ++i) gallery.runtime.Step();
            EXPECT_EQ(ended, 1);
            EXPECT_EQ(Log::ErrorCount(), errors);
        }
    }
}

TEST(Gallery, AfterItsShotTheToyIsSeenFromTheSide) {
    Gallery gallery("a1");
    Ref<GrindableRoot> toy;
    const Subscription finished = gallery.events.ShootEvents.ShootFinished.Subscribe(
        [&](const ShootFinishEventInfo& shot) { toy = &shot.CannonShot->GetGrindableRoot(); });
    gallery.GrindAll();
    gallery.Controller().StartCannonShot();
    for (int i = 0; i < 8 * 60 && !toy; ++i) gallery.runtime.Step();
    ASSERT_TRUE(toy);
    for (int i = 0; i < 72; ++i) {
        gallery.runtime.Step();
        const Vector3 end = GameCamera().WorldToViewport(toy->GetBottomMeshWorldPosition());
        ASSERT_TRUE(end.x > 0.1f && end.x < 0.9f && end.y > 0.1f && end.y < 0.9f) << end.x << " " << end.y;
    }
    EXPECT_GT(AngleBetween(toy->Pose().Up(), GameCamera().Pose().Forward()), 30);
}

TEST(Gallery, TheGreenSectorPicksTheCurveWithTheTargets) {
    Gallery gallery("f1");
    gallery.GrindAll();
    const auto data = gallery.Level().LevelInfo().LevelData();
    const auto& curves = dynamic_cast<const IShotCurvesProvider&>(*data);
    const std::vector<std::string> paths = curves.ShotCurvePaths();
    const CannonAngle& bar = *gallery.Controller().CannonAngle();
    int green = 0;
    for (int i = 0; i < 100; ++i) {  // a whole swing of the arrow
        gallery.runtime.Step();
        const std::string& path = ShotCurveAimController::GetCurvePath(paths, bar.GetLeftToRightRatio());
        const bool isRight = path == paths[static_cast<size_t>(curves.ShotCurveCorrectIndex())];
        EXPECT_EQ(bar.AimZone() == AimZone::Green, isRight) << bar.GetLeftToRightRatio();
        green += isRight;
    }
    EXPECT_GT(green, 10);
}

TEST(Gallery, TheMortarsIntroShowsTheFarEndAndComesBack) {
    Gallery gallery("e1");
    gallery.GrindAll();
    gallery.runtime.StepFor(2);
    const Transform& camera = GameCamera().Pose();
    const Vector3 before = camera.Position();
    Vector3 shownFrom(0);
    bool isOver = false;
    const Subscription shown =
        gallery.events.ShootEvents.IntroTargetShown.Subscribe([&] { shownFrom = camera.Position(); });
    const Subscription finished = gallery.events.ShootEvents.IntroFinished.Subscribe([&] { isOver = true; });

    SceneObject::Create("Intro").Add<CameraMortarController>().Initialize(gallery.Controller());
    gallery.runtime.StepFor(5.1f);
    EXPECT_NEAR(glm::distance(shownFrom, Vector3(before.x, 18, -194)), 0, 0.01f);
    EXPECT_FALSE(isOver);
    gallery.runtime.StepFor(0.2f);
    EXPECT_TRUE(isOver);
    EXPECT_NEAR(glm::distance(camera.Position(), before), 0, 0.01f);
}

// The tap comes as soon as the bar is in the zone: for the worse ones the camera is still on its way to the cannon.
TEST(Gallery, EachAimOfAMortarBreaksItsOwnTargetInTheMiddleOfThePicture) {
    using enum AimZone;
    for (size_t place = 0; const AimZone zone : {Yellow3, Yellow2, Yellow1, LightGreen2, LightGreen1, Green}) {
        SCOPED_TRACE(NameOf(zone));
        Gallery gallery("e1");
        Ref<Transform> shot;
        std::vector<const TargetDef*> broken;
        ShootEvents& events = gallery.events.ShootEvents;
        const Subscription destroyed = events.TargetDestroyed.Subscribe(
            [&](const ShootGrindableHitInfo& hit) { broken.push_back(hit.TargetDef); });
        const Subscription finished = events.ShootFinished.Subscribe(
            [&](const ShootFinishEventInfo& info) { shot = &info.CannonShot->GetShotPhysics().Pose(); });
        const auto expectInTheMiddle = [&] {
            const Vector3 seen = GameCamera().WorldToViewport(shot->Position());
            EXPECT_NEAR(seen.x, 0.5f, 0.25f);
            EXPECT_NEAR(seen.y, 0.5f, 0.15f);
        };
        gallery.GrindAll();
        const CannonPower& bar = *gallery.Controller().CannonPower();
        for (int i = 0; i < 2 * 60 && DataHub::ShootingGallery().GetAimZoneByPower(bar.Power()) != zone; ++i) {
            gallery.runtime.Step();
        }
        gallery.Controller().StartCannonShot();
        for (int i = 0; i < 8 * 60 && !shot; ++i) gallery.runtime.Step();
        ASSERT_TRUE(shot);
        ASSERT_EQ(broken.size(), 1u);
        EXPECT_EQ(broken.front(), &*gallery.Controller().TargetsInfo().Targets().at(place++));
        expectInTheMiddle();
        gallery.runtime.StepFor(1.05f);  // the camera comes to rest
        expectInTheMiddle();
    }
}

TEST(Gallery, TheRowFillsWhileThePlayerGrinds) {
    for (const char* level : {"a1", "d1"}) {
        Gallery gallery(level);
        gallery.runtime.StepFor(1);
        const size_t made = gallery.Level().GetAnchors().TargetsRoot().Owner().GetAllBelow<TargetDef>().size();
        EXPECT_EQ(made, gallery.Controller().TargetsInfo().Targets().size()) << level;
        EXPECT_GT(made, 5u) << level;
    }
}

TEST(Gallery, ThePlankLiesBelowTheTargets) {
    for (const char* level : {"a1", "f1", "f2"}) {
        Gallery gallery(level);
        gallery.runtime.Step();
        const Transform* plank = gallery.Level().GetAnchors().Plank();
        ASSERT_TRUE(plank);
        const auto& row = gallery.Controller().TargetsInfo().Targets();
        ASSERT_GE(plank->Children().size(), row.size());
        for (size_t i = 0; i < row.size(); ++i) {
            const Vector3 way = row[i]->Pose().Position() - plank->Children()[i]->Position();
            EXPECT_LT(std::hypot(way.x, way.z), 0.1f) << level << " " << i;
        }
    }
}

// A shot flies on until a wall stops it.
TEST(Gallery, NoAimLeadsOutOfAnyPlace) {
    App runtime;
    Random random(7);
    for (const EnvironmentType place : ValuesOf<EnvironmentType>()) {
        if (place == EnvironmentType::None) continue;
        auto& level = ServicesHub::Instance().AssetServices().Level().InstantiateLevel(place, nullptr);
        const Transform& muzzle = level.GetAnchors().CannonPhysicsRoot();
        for (int i = 0; i < 300; ++i) {
            const Quaternion aim = FromAngles({random.Float(-89, 89), 180 + random.Float(-89, 89), 0});
            const auto hits = Physics::CastSphere(muzzle.Position(), 0.5f, aim * Direction::Forward);
            EXPECT_TRUE(std::ranges::any_of(hits, [](const CastHit& hit) { return hit.collider->Get<LevelWall>(); }))
                << NameOf(place) << " " << ToAngles(aim).x << " " << ToAngles(aim).y;
        }
        level.Owner().DestroyNow();
    }
}

TEST(Gallery, MovingTargetsComeRoundInEvenSteps) {
    for (const float speed : {4.0f, -4.0f}) {
        App runtime;
        SceneObject& belt = SceneObject::Create("Belt");
        std::vector<Ref<TargetDef>> row;
        for (int i = 0; i < 5; ++i) {
            row.emplace_back(&SceneObject::Create("Target", &belt.Pose()).Add<TargetDef>())
                ->Initialize({.Index = i, .Health = 1});
        }
        MinigunLevelAssetData data;
        data.minigunTargetsSpeed = speed;
        data.stepBetweenTargets = 3;
        belt.Add<MinigunTargetsMoveController>().SetTargets(TargetsInfo(row), data);
        runtime.StepFor(10);
        row[2]->DecreaseHealth(1);
        const Vector3 broken = row[2]->Pose().Position();
        runtime.StepFor(7.3f);

        EXPECT_EQ(row[2]->Pose().Position(), broken) << "it stays where it broke";
        std::vector<float> places;
        for (const int i : {0, 1, 3, 4}) places.push_back(row[static_cast<size_t>(i)]->Pose().Position().x);
        std::ranges::sort(places);
        EXPECT_GE(places.front(), -7.5f);
        EXPECT_LE(places.back(), 7.5f);
        for (size_t i = 1; i < places.size(); ++i) EXPECT_NEAR(std::remainder(places[i] - places[i - 1], 3), 0, 0.001f);
    }
}
