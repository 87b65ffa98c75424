#include "app/App.h"
#include "engine/drawing/gles/WithoutPainting.h"
#include "engine/maths/Rotation.h"
#include "engine/scene/TreeCopy.h"
#include "game/grinding/GrindingController.h"
#include "game/level/LevelAnchors.h"
#include "game/level/LevelController.h"
#include "game/level/modes/MinigunShotsPool.h"
#include "game/shooting/cannon/CannonShot.h"
#include "game/shooting/cannon/ShotPhysicsFactory.h"
#include "services/ServicesHub.h"
#include "services/abtests/AbTestData.h"
#include "services/events/GameEvents.h"
#include "services/levels/ILevelService.h"

#include <benchmark/benchmark.h>

using namespace Engine;
using namespace Tambrel;

namespace {

// The busiest that the game can get: a level full of moving targets, ten shots in the air, and everything that they hit
// in pieces. Drawing counts, painting doesn't. Target: under 2 ms a frame.
void MinigunFrame(benchmark::State& state) {
    App runtime({.canDraw = true});
    AbTestData::Instance().levels = "d3";
    Scene::Load("Scenes/Start");
    while (!ServicesHub::Instance().LevelService().ActiveLevel()) runtime.Step();
    IGameEventService& events = ServicesHub::Instance().GameEventService();
    LevelController& level = *ServicesHub::Instance().LevelService().ActiveLevel();
    LevelAnchors& anchors = level.GetAnchors();
    events.GrindEvents.GrindFinished.Raise({.CorrectProgress = 1});
    GrindableRoot& toy = Instantiate(*level.GrindingController().ActiveGrindable(), &anchors.CannonPhysicsRoot());
    runtime.StepFor(4);                                                 // into the cannon
    events.ShootEvents.AimFinished.Raise({.AimZone = AimZone::Green});  // for strength

    MinigunShotsPool shots(anchors.CannonPhysicsRoot(), toy, 10);
    runtime.SetDrawing(true);
    const WithoutPainting withoutPainting;
    runtime.Step();  // the graphics card gets what it needs once
    int frame = 0;
    for (auto _ : state) {
        if (frame % 4 == 0) {
            CannonShotPhysics& shot = shots.Pop();
            GetGrindableRoot(shot).Owner().Add<CannonShot>();
            shot.Pose().SetParent(&level.Pose());
            shot.Pose().SetRotation(FromAngles({0, 180 + static_cast<float>(frame * 7 % 50 - 25), 0}));
            shot.Shoot();
        }
        ++frame;
        runtime.Step();
    }
}
BENCHMARK(MinigunFrame)->Iterations(150)->Unit(benchmark::kMicrosecond);

}  // namespace
