#include "app/App.h"

#include "desktop/Desktop.h"
#include "engine/app/Window.h"
#include "engine/resources/ContentCheck.h"
#include "engine/resources/ContentProblem.h"
#include "engine/resources/YamlFiles.h"
#include "engine/scene/Scene.h"
#include "engine/storage/Preferences.h"
#include "engine/tasks/Workers.h"

#include <malloc.h>
#include <sys/mman.h>

#include <cstdio>
#include <cstdlib>
#include <mutex>

namespace Tambrel {

// Memory that comes from the system comes page by page as it is first written to, which takes far longer than the
// writing. So none goes back, and a worker fetches what the game will take before any frame needs it.
static void PrepareMemory() {
    constexpr size_t block = 8 << 20, page = 4096;
    mallopt(M_MMAP_THRESHOLD, 2 * block);
    mallopt(M_TRIM_THRESHOLD, 16 * block);
    void* volatile blocks[9];  // or the compiler does without them
    std::vector<uintptr_t> places;
    for (auto& one : blocks) {
        one = std::malloc(block);
        places.push_back(reinterpret_cast<uintptr_t>(one) & ~(page - 1));
    }
    for (auto& one : blocks) std::free(one);
    Engine::Workers::Run([places] {  // it changes no byte, so others may have them by now
        for (const uintptr_t place : places) madvise(reinterpret_cast<void*>(place), block, MADV_POPULATE_WRITE);
    });
}

App::App(Engine::RuntimeSettings settings) : Runtime(std::move(settings)) {
    static std::once_flag once;
    if (Settings().hasWindow || Settings().canDraw) std::call_once(once, PrepareMemory);
    Desktop::Install();
}

void App::EndOnBrokenContent() {
    Engine::ContentCheck::AskVitalRulesFromNowOn();
    Engine::ContentProblem::WhenContentIsBroken([](const Engine::ContentProblem& problem) {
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
