/*
 * Measures a cold start up to a readable picture, and a single frame of a crowded scene. The first
 * builds the Runtime inside the timed loop, so engine start, scene loading, one drawn step and
 * reading the picture all count. The second builds its runtime and scene ahead of the loop, so
 * only Step is timed there. Both need canDraw and SetDrawing(true) before the step that is to
 * draw.
 */
#include "engine/drawing/Camera.h"
#include "engine/drawing/DirectionalLight.h"
#include "engine/drawing/Renderable.h"
#include "engine/drawing/Renderer.h"
#include "engine/drawing/gles/WithoutPainting.h"
#include "engine/loop/Runtime.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/resources/Resources.h"
#include "engine/scene/Scene.h"
#include "engine/tweens/Tweens.h"

#include <benchmark/benchmark.h>

#include <array>

using namespace Engine;

namespace {

// From nothing to pixels that can be read. Runs once: later starts find the driver loaded.
void StartToFirstPicture(benchmark::State& state) {
    for (auto _ : state) {
        Runtime runtime({.width = 1920, .height = 1080, .canDraw = true});
        Scene::Load("Scenes/Sample");
        runtime.SetDrawing(true);
        runtime.Step();
        benchmark::DoNotOptimize(Renderer::TakePicture());
    }
}
BENCHMARK(StartToFirstPicture)->Iterations(1)->Unit(benchmark::kMillisecond)->UseRealTime();

// A busy level: 1,000 things in view, 300 of them moved by tweens, 50 tumbling about.
void FrameOfABusyLevel(benchmark::State& state) {
    Runtime runtime({.canDraw = true});
    runtime.SetDrawing(true);
    SceneObject& eye = SceneObject::Create("camera");
    eye.Pose().SetPosition({0, 5, -60});
    eye.Add<Camera>();
    SceneObject& sun = SceneObject::Create("sun");
    sun.Pose().SetForward({1, -1, 1});
    sun.Add<DirectionalLight>();

    SceneObject& floor = SceneObject::Create("floor");
    floor.Pose().SetPosition({0, -15, 0});
    floor.Add<BoxCollider>().SetBox(Vector3(0), {200, 1, 200});

    constexpr std::array kinds = {"Kitchen_Cake", "Pirates_Barrel", "Surprise_Goal", "Common_Vase_Green",
                                  "Kitchen_Watermelon"};
    for (int i = 0; i < 1000; ++i) {
        SceneObject& object = SceneObject::Create("thing");
        // A grid of 20 by 20, in layers of 400 that lie 6 apart. For i = 999 this gives x = 19 -
        // 9.5 = 9.5, y = 9 - 9.5 = -0.5 and z = 2 * 6 = 12.
        object.Pose().SetPosition({i % 20 - 9.5f, i / 20 % 20 - 9.5f, (i / 400) * 6.0f});
        object.Add<MeshHolder>().SetMesh(
            Resources::Load<Mesh>(std::string("Models/Targets/") + kinds[static_cast<size_t>(i) % kinds.size()]));
        object.Add<MeshRenderer>();
        if (i < 300) {
            Tweens::For(object).LocalMoveTo(Axis::Y, 10, 1).Endless(TweenLoops::Yoyo);
        } else if (i < 350) {
            // Replaces the grid position set above: ten columns and five rows, 3 apart. 300 lands
            // at (-15, 10) and 349 at (12, 22), all above the floor.
            object.Pose().SetPosition({(i % 10) * 3.0f - 15, 10.0f + (i / 10 % 5) * 3, -10});
            object.Add<BoxCollider>();
            object.Add<Body>();
        }
    }

    // Declared after the runtime, so it is destroyed first.
    const WithoutPainting withoutPainting;
    runtime.StepFor(0.5f);
    for (auto _ : state) runtime.Step();
}
BENCHMARK(FrameOfABusyLevel)->Unit(benchmark::kMillisecond);

}  // namespace
