#include "app/App.h"
#include "engine/drawing/gles/WithoutPainting.h"
#include "engine/resources/AssetMemory.h"
#include "game/flow/GameManager.h"
#include "game/meta/funfair/IFunFairDecorService.h"
#include "game/meta/funfair/IFunFairUnlockService.h"
#include "game/meta/funfair/scene/DecorObject.h"
#include "game/services/ServicesHub.h"
#include "game/services/data/DataHub.h"
#include "game/services/data/FunFairData.h"
#include "game/services/rewards/ITrophiesService.h"

#include <benchmark/benchmark.h>

using namespace Engine;
using namespace Tambrel;

namespace {

// The game of a player who has built everything, drawn up to the graphics card.
struct FinishedFair {
    FinishedFair() {
        app.Open(App::startScene);
        for (const std::string& id : DataHub::FunFair().GetAllItemIds())
            hub.FunFairUnlockService().UnlockItem(id, "00");
        for (const std::string& id : DataHub::FunFair().AllLocationIds()) hub.FunFairUnlockService().UnlockLocation(id);
        for (const TrophyType type : AllTypesExceptNone) {
            hub.Trophies().IncrementLevelTrophy(type);
            hub.Trophies().EqualizeLevelTrophy(type);
        }
        app.SetDrawing(true);
        app.StepFor(15);  // the fair is loaded meanwhile
    }
    void GoTo(GameStateType state) {
        GameManager::Instance()->RequestGameState(state);
        app.Step();
    }

    App app{{.width = 540, .height = 960, .canDraw = true}};
    WithoutPainting withoutPainting;
    ServicesHub& hub = ServicesHub::Instance();
};

// Targets: 1 ms, 250 draw calls, 150,000 triangles, 40 MB.
void FairFrame(benchmark::State& state) {
    FinishedFair game;
    game.GoTo(GameStateType::FunFairFreeLook);
    const std::vector<DecorObject*> decorations = game.hub.FunFairDecor().DecorObjects();
    for (DecorObject* decoration : decorations) {
        for (int i = 0; i < decoration->ItemCount(); ++i) decoration->OpenItem({});
    }
    game.GoTo(GameStateType::Grinding);
    game.GoTo(GameStateType::FunFairFreeLook);
    game.app.StepFor(2);
    WithoutPainting::drawCalls = WithoutPainting::triangles = 0;
    for (auto _ : state) game.app.Step();
    state.counters["calls"] = {static_cast<double>(WithoutPainting::drawCalls), benchmark::Counter::kAvgIterations};
    state.counters["triangles"] = {static_cast<double>(WithoutPainting::triangles), benchmark::Counter::kAvgIterations};
    state.counters["bytes"] = static_cast<double>(AssetMemory::Now().bytes);
}
BENCHMARK(FairFrame)->Iterations(1000)->Unit(benchmark::kMicrosecond);

// The frame in which the player goes there or back, after so many such changes. Target: 4 ms.
void FairChange(benchmark::State& state, int changesBefore) {
    FinishedFair game;
    const auto change = [&](int count) {
        game.GoTo(count % 2 ? GameStateType::Grinding : GameStateType::FunFairFreeLook);
    };
    for (int i = 0; i < changesBefore; ++i) {
        change(i);
        game.app.StepFor(1);
    }
    for (auto _ : state) change(changesBefore);
}
BENCHMARK_CAPTURE(FairChange, FirstVisit, 0)->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(FairChange, Back, 1)->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(FairChange, SecondVisit, 2)->Iterations(1)->Unit(benchmark::kMillisecond);

}  // namespace
