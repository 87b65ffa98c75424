#include "engine/canvas/Canvas.h"
#include "engine/canvas/RawImage.h"
#include "engine/drawing/Camera.h"
#include "engine/drawing/gles/WithoutPainting.h"
#include "engine/loop/Runtime.h"
#include "engine/resources/Resources.h"
#include "engine/video/VideoPlayer.h"

#include <benchmark/benchmark.h>

using namespace Engine;

namespace {

// Each step shows a new frame of 720 x 1280. The CPU time is the main thread's; the rest is waiting for the worker.
void FrameOfAVideo(benchmark::State& state) {
    Runtime runtime({.canDraw = true});
    runtime.SetDrawing(true);
    SceneObject::Create("camera").Add<Camera>();
    SceneObject& canvas = RectTransform::Create("canvas");
    canvas.Add<Canvas>();
    RawImage& image = RectTransform::Create("video", &canvas.Pose()).Add<RawImage>();
    VideoPlayer& player = image.Owner().Add<VideoPlayer>();
    player.url = Resources::Root() + "/../tests/material/Portrait.mp4";
    player.loop = true;
    player.Play();
    runtime.Step();
    if (!player.IsPlaying()) return state.SkipWithError("The video doesn't play.");
    image.SetTexture(player.Texture());

    const WithoutPainting withoutPainting;
    for (auto _ : state) runtime.Step(1.0f / 30);
}
BENCHMARK(FrameOfAVideo)->Iterations(360)->Unit(benchmark::kMillisecond);

}  // namespace
