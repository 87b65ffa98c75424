#include "app/App.h"
#include "engine/canvas/ScrollView.h"
#include "engine/drawing/gles/WithoutPainting.h"
#include "services/ServicesHub.h"
#include "services/levels/ILevelService.h"
#include "services/screens/IScreenService.h"
#include "services/shop/IShopService.h"

#include <benchmark/benchmark.h>

#include <cmath>

using namespace Engine;
using namespace Tambrel;

namespace {

// The game between two levels, drawn up to the graphics card.
struct BetweenLevels {
    BetweenLevels() {
        app.Open(App::startScene);
        app.SetDrawing(true);
        app.StepFor(1);
        hub.LevelService().DisposeActiveLevel();
        hub.ScreenService().DestroyActiveScreens();
        app.StepFor(0.5f);
    }

    App app{{.width = 540, .height = 960, .canDraw = true}};
    WithoutPainting withoutPainting;
    ServicesHub& hub = ServicesHub::Instance();
};

// The frame in which a screen opens for the first time. Target: 4 ms.
void OpenScreen(benchmark::State& state, ScreenType type) {
    BetweenLevels game;
    for (auto _ : state) {
        game.hub.ScreenService().ShowScreen(type);
        game.app.Step();
    }
}
BENCHMARK_CAPTURE(OpenScreen, Chests, ScreenType::Chests)->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(OpenScreen, SingleChest, ScreenType::SingleChest)->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(OpenScreen, Shop, ScreenType::Shop)->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(OpenScreen, Roulette, ScreenType::Roulette)->Iterations(1)->Unit(benchmark::kMillisecond);

// A frame of the shop of a player who owns every toy, with the pages on the move. Target: 1 ms.
void ScrollShop(benchmark::State& state) {
    BetweenLevels game;
    while (game.hub.ShopService().TryUnlockRandomItem(InventoryItemType::Grindable, false)) {
    }
    game.hub.ShopService().ResetNewItems();
    game.hub.ScreenService().ShowScreen(ScreenType::Shop);
    game.app.StepFor(1);

    ScrollView& pages = *SceneObject::FindFirst<ScrollView>();
    float position = 0;
    for (auto _ : state) {
        position = std::fmod(position + 0.01f, 1.0f);
        pages.SetHorizontalPosition(position);
        game.app.Step();
    }
}
BENCHMARK(ScrollShop)->Iterations(1000)->Unit(benchmark::kMicrosecond);

}  // namespace
