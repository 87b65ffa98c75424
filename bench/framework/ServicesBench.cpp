/*
 * Measures the service container on its own and then the start of the whole game. AddParts
 * registers three singletons and one transient class that takes all three, so the two small cases
 * differ in what is resolved, not in the container's content. StartTheGame opens the start scene
 * and steps until the game manager leaves the state None.
 */
#include "app/App.h"
#include "framework/services/ServiceContainer.h"
#include "game/GameManager.h"

#include <benchmark/benchmark.h>

using namespace Engine;
using namespace Tambrel;

namespace {

// The number makes each part a type of its own, so that the container can tell them apart.
template <int N>
struct IPart {
    virtual ~IPart() = default;
};
template <int N>
struct Part : IPart<N> {};

struct Cannon {
    // Names the constructor's parameter types in their order; change both together.
    static void Describe(Describer<Cannon>& type) { type.Constructor<IPart<0>*, IPart<1>*, IPart<2>*>(); }
    Cannon(IPart<0>* barrel, IPart<1>* wheels, IPart<2>* fuse) : parts{barrel, wheels, fuse} {}
    void* parts[3];
};

void AddParts(ServiceContainer& container) {
    container.AddSingletonService<Part<0>, IPart<0>>();
    container.AddSingletonService<Part<1>, IPart<1>>();
    container.AddSingletonService<Part<2>, IPart<2>>();
    container.AddTransientService<Cannon, Cannon>();
}

void ResolveSingleton(benchmark::State& state) {
    ServiceContainer container;
    AddParts(container);
    for (auto _ : state) benchmark::DoNotOptimize(container.GetService<IPart<1>>());
}
BENCHMARK(ResolveSingleton);

void ResolveTransientWithThreeParameters(benchmark::State& state) {
    ServiceContainer container;
    AddParts(container);
    for (auto _ : state) benchmark::DoNotOptimize(container.ShareService<Cannon>());
}
BENCHMARK(ResolveTransientWithThreeParameters);

// The start scene, all services, which take a few frames, and the first level. Target: 500 ms.
void StartTheGame(benchmark::State& state) {
    for (auto _ : state) {
        state.PauseTiming();
        // A fresh App for every round, constructed off the clock.
        App runtime;
        state.ResumeTiming();
        runtime.Open(App::startScene);
        while (GameManager::Instance()->GameState() == GameStateType::None) runtime.Step();
    }
}
BENCHMARK(StartTheGame)->Iterations(20)->Unit(benchmark::kMillisecond);

}  // namespace
