/*
 * Measures one step of 300 endless tweens, made in 75 rounds of four: a move, a turn, a scale and
 * a plain number.
 */
#include "engine/loop/Runtime.h"
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tweens.h"

#include <benchmark/benchmark.h>

namespace Engine {
namespace {

// Moves, turns, scales and counters as a busy screen has them.
void StepThreeHundredTweens(benchmark::State& state) {
    Runtime runtime;
    float shown = 0;
    for (int i = 0; i < 75; ++i) {
        const auto coin = Tweens::For(SceneObject::Create("Coin"));
        coin.MoveTo({1, 2, 3}, 1).Endless(TweenLoops::Yoyo);
        coin.RotateBy(Direction::Up, 360, 1).Endless();
        coin.ScaleTo(2, 1).Eased(Ease::OutBack).Endless(TweenLoops::Yoyo);
        Tweens::Value(0.0f, 1.0f, 1, [&shown](float value) { shown += value; }).Endless();
    }
    runtime.Step();
    // Steps the tweens directly, so the rest of a frame isn't timed. Endless tweens keep the load
    // from running out.
    for (auto _ : state) Tweens::Step(TweenPhase::Normal);
    benchmark::DoNotOptimize(shown);
}
BENCHMARK(StepThreeHundredTweens)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace Engine
