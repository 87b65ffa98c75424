#include "engine/core/Event.h"

#include <benchmark/benchmark.h>

#include <cstdlib>
#include <new>

// Counts what the measured code allocates. Not inlined, or the compiler takes new and free for a mismatch.
static size_t allocations = 0;

[[gnu::noinline]] void* operator new(size_t size) {
    ++allocations;
    if (void* memory = std::malloc(size)) return memory;
    throw std::bad_alloc();
}
[[gnu::noinline]] void operator delete(void* memory) noexcept { std::free(memory); }
[[gnu::noinline]] void operator delete(void* memory, size_t) noexcept { std::free(memory); }

namespace Engine {
namespace {

struct Counter : Object {
    void Add(int value) { sum += value; }
    int sum = 0;
};

void RaiseWithFourHandlers(benchmark::State& state) {
    Counter counters[4];
    Event<int> hit;
    for (Counter& counter : counters) hit.Add({&counter, &Counter::Add});
    const size_t before = allocations;
    for (auto _ : state) hit.Raise(1);
    state.counters["allocations"] = static_cast<double>(allocations - before);
    benchmark::DoNotOptimize(counters[3].sum);
}
BENCHMARK(RaiseWithFourHandlers);

}  // namespace
}  // namespace Engine
