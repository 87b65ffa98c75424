/*
 * Counts how many fragments are painted per pixel at three moments of the game. CountFragments
 * turns the shaders and the blending into a counter, a frame is drawn, and FragmentsAPixel
 * averages the picture's bytes. It must run after the app has opened, as it changes shaders and
 * graphics state that exist by then. The time measured is of no interest; the counters are the
 * result.
 */
#include "app/App.h"
#include "engine/drawing/MaterialState.h"
#include "engine/drawing/Picture.h"
#include "engine/drawing/Renderer.h"
#include "engine/drawing/gles/Program.h"
#include "game/GameManager.h"
#include "services/ServicesHub.h"
#include "services/events/GameEvents.h"

#include <benchmark/benchmark.h>

using namespace Engine;
using namespace Tambrel;

namespace {

// From now on every fragment adds 1 to its pixel's bytes, in place of any colour. Ends with the run.
void CountFragments() {
    for (Shader* shader : Shader::ReadAll()) {
        if (shader->source.find("out vec4 result") == std::string::npos) continue;
        // The shader's own main becomes usualMain, and the new main calls it first, so its
        // discards still take effect. The source has to end with a line break, or the added #ifdef
        // wouldn't start a line.
        shader->source =
            "#ifdef FRAGMENT\n#define main usualMain\n#endif\n" + shader->source +
            "#ifdef FRAGMENT\n#undef main\nvoid main() { usualMain(); result = vec4(1.0 / 255.0); }\n#endif\n";
        Program::PrepareAll(*shader);
    }
    MaterialState::ForgetAll();
    glClearColor(0, 0, 0, 0);
    glBlendFunc(GL_ONE, GL_ONE);
    glEnable(GL_BLEND);
    // Static, so that the lambda needs no capture and converts to a plain function pointer. From
    // here on, requests to turn blending off are ignored.
    static auto* const disable = epoxy_glDisable;
    epoxy_glDisable = [](GLenum what) {
        if (what != GL_BLEND) disable(what);
    };
    // Keeps the clear colour at zero, or the count would start from the background.
    epoxy_glClearColor = [](GLfloat, GLfloat, GLfloat, GLfloat) {};
}

double FragmentsAPixel() {
    const std::shared_ptr<Picture> picture = Renderer::TakePicture();
    double sum = 0;
    // Reads one byte of each pixel's four. Two pixels painted 3 and 2 times give 2.5. A byte holds
    // no more than 255.
    for (size_t i = 0; i < picture->Pixels().size(); i += 4) sum += picture->Pixels()[i];
    return sum / (picture->Width() * picture->Height());
}

// How often a pixel is painted, by things that are hidden later too: a phone pays for each time. Target: 2.5.
void Fragments(benchmark::State& state) {
    App app({.width = 540, .height = 960, .canDraw = true});
    app.Open(App::startScene);
    app.StepFor(2);
    CountFragments();
    // Time passes with drawing off, then just one frame is drawn and read.
    const auto count = [&](const char* moment, float seconds) {
        app.StepFor(seconds);
        app.SetDrawing(true);
        app.Step();
        app.SetDrawing(false);
        state.counters[moment] = FragmentsAPixel();
    };
    const IGameEventService& events = ServicesHub::Instance().GameEventService();
    for (auto _ : state) {
        count("grinding", 0.1f);
        events.GrindEvents.GrindFinished.Raise({.CorrectProgress = 1});
        app.StepFor(4);  // into the cannon
        events.ShootEvents.AimFinished.Raise({.AimZone = AimZone::Green});
        count("shot", 0.5f);
        GameManager::Instance()->RequestGameState(GameStateType::FunFairFreeLook);
        count("fair", 2);
    }
}
BENCHMARK(Fragments)->Iterations(1)->Unit(benchmark::kMillisecond);

}  // namespace
