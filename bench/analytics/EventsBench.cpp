#include "analytics/events/CommonEvents.h"
#include "app/App.h"
#include "engine/tasks/Workers.h"
#include "framework/services/Services.h"

#include <benchmark/benchmark.h>

#include <thread>

// What an event costs the main thread, with both back ends running and their workers asleep, as they are in play.
// The target is 0.05 ms.
static void SendLevelFinish(benchmark::State& state) {
    Tambrel::App app;
    app.Open(Tambrel::App::startScene);
    while (!Tambrel::Services::AnalyticsProcessor()) app.Step();
    for (auto _ : state) {
        const auto start = std::chrono::steady_clock::now();
        Analytics::CommonEvents::SendLevelFinish(12, 40, Analytics::LevelResult::Complete, "Level_12");
        state.SetIterationTime(std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
        while (!Engine::Workers::AreIdle()) std::this_thread::yield();
    }
}
BENCHMARK(SendLevelFinish)->UseManualTime()->Unit(benchmark::kMicrosecond)->Iterations(5000);
