#include "engine/input/Input.h"
#include "engine/loop/Runtime.h"
#include "engine/scene/Scene.h"
#include "services/ServicesHub.h"
#include "services/abtests/AbTestData.h"
#include "services/events/GameEvents.h"

#include <benchmark/benchmark.h>

using namespace Engine;
using namespace Tambrel;

namespace {

// A whole frame but for the drawing: both parts of the toy are cut and measured, its colliders and all notices follow.
// Target: well under 1 ms.
void GrindFrame(benchmark::State& state) {
    Runtime runtime;
    AbTestData::Instance().autoAttackAngleSpeedDegreesPerSecond = -2;  // it lasts longer than the measurement
    int cuts = 0;
    const Subscription sliceMade = ServicesHub::Instance().GameEventService().GrindEvents.GrindSliceMade.Subscribe(
        [&](const Vector3&) { ++cuts; });
    Scene::Load("Scenes/GrindTest");
    runtime.StepFor(0.5f);
    Input::Inject(0, TouchPhase::Began, {540, 1000});
    runtime.StepFor(0.5f);

    cuts = 0;
    for (auto _ : state) runtime.Step();
    state.counters["cuts"] = benchmark::Counter(cuts, benchmark::Counter::kAvgIterations);
}
BENCHMARK(GrindFrame)->Iterations(2000)->Unit(benchmark::kMicrosecond);

}  // namespace
