/*
 * Sets up the engine's runtime for the game, with desktop preparations before and after the base
 * class is built, then opens scenes. It also decides how a program ends when its content is
 * damaged.
 */
#include "app/App.h"

#include "desktop/Desktop.h"
#include "desktop/Memory.h"
#include "engine/app/Window.h"
#include "engine/resources/ContentCheck.h"
#include "engine/resources/ContentProblem.h"
#include "engine/resources/YamlFiles.h"
#include "engine/scene/Scene.h"
#include "engine/storage/Preferences.h"

#include <cstdio>
#include <cstdlib>
#include <mutex>

namespace Tambrel {

static bool Draws(const Engine::RuntimeSettings& settings) { return settings.hasWindow || settings.canDraw; }

// Called in the initializer list, the one place that still comes before Runtime's constructor. The
// once_flag keeps a second App in the same process from preparing again.
static Engine::RuntimeSettings BeforeEngine(Engine::RuntimeSettings settings) {
    static std::once_flag once;
    if (Draws(settings)) std::call_once(once, Desktop::PrepareMemoryForEngine);
    return settings;
}

App::App(Engine::RuntimeSettings settings) : Runtime(BeforeEngine(std::move(settings))) {
    static std::once_flag once;
    // Asks Settings(), as the parameter has been moved from.
    if (Draws(Settings())) std::call_once(once, Desktop::PrepareMemory);
    Desktop::Install();
}

void App::EndOnBrokenContent() {
    Engine::ContentCheck::AskVitalRulesFromNowOn();
    Engine::ContentProblem::WhenContentIsBroken([](const Engine::ContentProblem& problem) {
        // Saving comes first because _Exit runs no destructors or exit handlers.
        Engine::Preferences::Save();
        Engine::Window::ShowMessage("The game's content is damaged", problem.ToText());
        std::fflush(nullptr);
        std::_Exit(1);  // in the middle of a frame nothing can be taken down in order
    });
}

void App::Open(const std::string& scene) {
    Engine::Scene::Load(scene);
    Engine::YamlFiles::ReadAhead();
}

}  // namespace Tambrel
