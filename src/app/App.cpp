#include "app/App.h"

#include "desktop/Desktop.h"
#include "engine/resources/YamlFiles.h"
#include "engine/scene/Scene.h"

namespace Tambrel {

App::App(Engine::RuntimeSettings settings) : Runtime(std::move(settings)) { Desktop::Install(); }

void App::Open(const std::string& scene) {
    Engine::Scene::Load(scene);
    Engine::YamlFiles::ReadAhead();
}

}  // namespace Tambrel
