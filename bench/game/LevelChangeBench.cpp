#include "app/App.h"
#include "engine/drawing/gles/WithoutPainting.h"
#include "engine/resources/YamlFiles.h"
#include "game/GameManager.h"
#include "services/ServicesHub.h"
#include "services/levels/ILevelExitService.h"

#include <benchmark/benchmark.h>

#include <algorithm>
#include <chrono>

using namespace Engine;
using namespace Tambrel;

namespace {

// The slowest frame from a level's result to the first touch in the next level, in the game's own order of levels.
// Target: 4 ms, so that a phone shows the next level without a hitch.
void LevelChange(benchmark::State& state) {
    using Clock = std::chrono::steady_clock;
    App runtime({.canDraw = true});
    const WithoutPainting withoutPainting;
    Scene::Load("Scenes/Start");
    YamlFiles::ReadAhead();
    runtime.SetDrawing(true);
    runtime.StepFor(2);

    double worst = 0;
    for (auto _ : state) {
        GameManager& game = *GameManager::Instance();
        game.RequestGameState(GameStateType::Result);
        runtime.StepFor(1);
        ServicesHub::Instance().LevelExitService().RunAfterResult();
        game.RequestGameState(GameStateType::Grinding);  // past the shop
        double slowest = 0;
        for (int frame = 0; frame < 60; ++frame) {
            const Clock::time_point start = Clock::now();
            runtime.Step();
            slowest = std::max(slowest, std::chrono::duration<double>(Clock::now() - start).count());
        }
        state.SetIterationTime(slowest);
        worst = std::max(worst, slowest);
    }
    state.counters["worst_ms"] = worst * 1000;
}
BENCHMARK(LevelChange)->Iterations(30)->UseManualTime()->Unit(benchmark::kMillisecond);

}  // namespace
