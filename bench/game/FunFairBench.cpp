/*
 * Measures the finished fair: an average frame, the heaviest frame while the view is dragged, and
 * the frame that enters or leaves it. FinishedFair starts the game, unlocks everything through the
 * services and waits for loading, and each case then drives it by game states and injected
 * touches. The draw call and triangle counts are static in WithoutPainting, so they are set to
 * zero wherever a new count begins.
 */
#include "app/App.h"
#include "engine/drawing/gles/WithoutPainting.h"
#include "engine/input/Input.h"
#include "engine/resources/AssetMemory.h"
#include "game/GameManager.h"
#include "game/fair/scene/DecorObject.h"
#include "services/ServicesHub.h"
#include "services/data/DataHub.h"
#include "services/data/FunFairData.h"
#include "services/fair/IFunFairServices.h"
#include "services/rewards/ITrophiesService.h"

#include <benchmark/benchmark.h>

using namespace Engine;
using namespace Tambrel;

namespace {

// The game of a player who has built everything, drawn up to the graphics card.
struct FinishedFair {
    explicit FinishedFair(int width = 540) : app({.width = width, .height = 960, .canDraw = true}) {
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
    // The single step lets the request take effect, and it is the frame that FairChange times.
    void GoTo(GameStateType state) {
        GameManager::Instance()->RequestGameState(state);
        app.Step();
    }
    // The decorations are fetched once the fair has been entered. After their items are opened,
    // the fair is left and entered again, and two seconds pass before anything is measured.
    void VisitWithDecorations() {
        GoTo(GameStateType::FunFairFreeLook);
        // A list of its own, so opening items can't change it during the loop.
        const std::vector<DecorObject*> decorations = hub.FunFairDecor().DecorObjects();
        for (DecorObject* decoration : decorations) {
            for (int i = 0; i < decoration->ItemCount(); ++i) decoration->OpenItem({});
        }
        GoTo(GameStateType::Grinding);
        GoTo(GameStateType::FunFairFreeLook);
        app.StepFor(2);
    }

    // The order matters: members are initialised from top to bottom, so the app exists before the
    // hub is asked for, and it is destroyed last.
    App app;
    WithoutPainting withoutPainting;
    ServicesHub& hub = ServicesHub::Instance();
};

// Targets: 1 ms, 250 draw calls, 150,000 triangles, 40 MB.
void FairFrame(benchmark::State& state) {
    FinishedFair game;
    game.VisitWithDecorations();
    // The set-up frames have been counted too.
    WithoutPainting::drawCalls = WithoutPainting::triangles = 0;
    for (auto _ : state) game.app.Step();
    // The total is divided by the iterations: 250,000 calls in 1,000 frames show as 250.
    state.counters["calls"] = {static_cast<double>(WithoutPainting::drawCalls), benchmark::Counter::kAvgIterations};
    state.counters["triangles"] = {static_cast<double>(WithoutPainting::triangles), benchmark::Counter::kAvgIterations};
    state.counters["bytes"] = static_cast<double>(AssetMemory::Now().bytes);
}
BENCHMARK(FairFrame)->Iterations(1000)->Unit(benchmark::kMicrosecond);

// The most that a frame draws while a finger drags the view over all of it, row by row. Targets as above.
void FairDrag(benchmark::State& state, int width) {
    FinishedFair game(width);
    game.VisitWithDecorations();
    long calls = 0, triangles = 0;
    const auto drag = [&](const Vector2& way, int times) {
        constexpr int frames = 20;
        for (int i = 0; i < times * frames; ++i) {
            const int frame = i % frames;
            // Of 20 frames, 0 puts the finger down, 1 to 18 move it and 19 lifts it.
            const TouchPhase phase = !frame               ? TouchPhase::Began
                                     : frame < frames - 1 ? TouchPhase::Moved
                                                          : TouchPhase::Ended;
            const float share = std::min(static_cast<float>(frame) / 10, 1.0f);  // it rests, so that nothing glides on
            // The path is centred on (0.5, 0.6) of the screen. With the way (0.6, 0.2) and a width
            // of 540, x goes from 108 to 432 and y from 480 to 672 by frame 10.
            Input::Inject(Input::mouse, phase, Vector2(width, 960) * (Vector2(0.5f, 0.6f) + way * (share - 0.5f)));
            // Cleared for each frame, as the maximum of single frames is wanted, not a sum.
            WithoutPainting::drawCalls = WithoutPainting::triangles = 0;
            game.app.Step();
            calls = std::max(calls, WithoutPainting::drawCalls);
            triangles = std::max(triangles, WithoutPainting::triangles);
        }
    };
    for (auto _ : state) {
        drag({0.6f, 0.2f}, 3);
        // Rows alternate between left and right, with a short vertical drag of 0.03 * 960 = 28.8
        // after each. With the three drags before, one pass takes (3 + 24 * 5) * 20 = 2,460
        // frames.
        for (int row = 0; row < 24; ++row) {
            drag({row % 2 ? 0.6f : -0.6f, 0}, 4);
            drag({0, -0.03f}, 1);
        }
    }
    state.counters["calls"] = static_cast<double>(calls);
    state.counters["triangles"] = static_cast<double>(triangles);
}
BENCHMARK_CAPTURE(FairDrag, Phone, 540)->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(FairDrag, Tablet, 720)->Iterations(1)->Unit(benchmark::kMillisecond);

// The frame in which the player goes there or back, after so many such changes. Target: 4 ms.
void FairChange(benchmark::State& state, int changesBefore) {
    FinishedFair game;
    // Even counts go to the fair, odd ones back to grinding. So 0 times the first visit, 1 the way
    // back and 2 the second visit.
    const auto change = [&](int count) {
        game.GoTo(count % 2 ? GameStateType::Grinding : GameStateType::FunFairFreeLook);
    };
    for (int i = 0; i < changesBefore; ++i) {
        change(i);
        game.app.StepFor(1);
    }
    // Must run just once: a second round would request the same state again.
    for (auto _ : state) change(changesBefore);
}
BENCHMARK_CAPTURE(FairChange, FirstVisit, 0)->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(FairChange, Back, 1)->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(FairChange, SecondVisit, 2)->Iterations(1)->Unit(benchmark::kMillisecond);

}  // namespace
