/*
 * Measures Instantiate on a detached tree of 50 objects whose components refer to one another.
 * BenchTarget and BenchSwing describe their fields of several kinds: references, a string,
 * numbers, a colour and a vector. The tree is built once and copied in each round, and the copy is
 * removed while the clock is paused.
 */
#include "engine/loop/Runtime.h"
#include "engine/scene/TreeCopy.h"

#include <benchmark/benchmark.h>

using namespace Engine;

namespace {

// Fields as an ordinary component has them.
struct BenchTarget : Component {
    static void Describe(Describer<BenchTarget>& type) {
        type.Base<Component>();
        ENGINE_FIELDS(BenchTarget, next);
        type.Field("name", &BenchTarget::label);
        ENGINE_FIELDS(BenchTarget, points, speed, colour, steps);
    }
    Ref<BenchTarget> next;
    std::string label = "a target that is worth much";
    int points = 5;
    float speed = 1;
    Colour colour;
    std::vector<Vector3> steps = {Vector3(1), Vector3(2)};
};

struct BenchSwing : Component {
    static void Describe(Describer<BenchSwing>& type) {
        type.Base<Component>();
        ENGINE_FIELDS(BenchSwing, seconds, target);
    }
    float seconds = 2;
    Ref<SceneObject> target;
};

}  // namespace

// 50 objects with 100 components beside their poses. They are destroyed off the clock.
static void InstantiateTemplate(benchmark::State& state) {
    Runtime runtime;
    SceneObject& root = TreeCopy::CreateDetached("Root", ClassOf<Transform>());
    BenchTarget* previous = nullptr;
    for (int i = 0; i < 50; ++i) {
        SceneObject& object = i == 0 ? root : TreeCopy::CreateDetached("Target", ClassOf<Transform>());
        // Every seventh object hangs below the one before it, the others below the root: 6 is a
        // child of the root and 7 a child of 6.
        if (i > 0) TreeCopy::AttachDetached(object, i % 7 ? root : previous->Owner());
        auto& target = object.Add<BenchTarget>();
        // Null for the root's own target. All other references point into the tree that is copied.
        target.next = previous;
        object.Add<BenchSwing>().target = &root;
        previous = &target;
    }

    for (auto _ : state) {
        SceneObject& copy = Instantiate(root);
        state.PauseTiming();
        copy.Destroy();
        // Whatever Destroy leaves to the next frame is done before the clock runs again.
        runtime.Step();
        state.ResumeTiming();
    }
    // The root was made detached, so it is discarded by hand, while the runtime still exists.
    TreeCopy::Discard(root);
}
BENCHMARK(InstantiateTemplate)->Unit(benchmark::kMicrosecond);
