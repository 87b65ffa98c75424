/*
 * Keeps the enabled looks in the order they came, and the last one counts: with A and then B
 * enabled B does, and when B is disabled it is A again.
 */
#include "engine/drawing/SceneLook.h"

#include <vector>

namespace Engine {

namespace {
std::vector<SceneLook*> looks;
}

void SceneLook::Describe(Describer<SceneLook>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(SceneLook, ambientStrength, skyLight, floorColour, rimLight, rimStrength, skybox);
}
ENGINE_REGISTER(SceneLook);

void SceneLook::OnEnable() { looks.push_back(this); }
void SceneLook::OnDisable() { std::erase(looks, this); }

const SceneLook& SceneLook::Current() {
    static const auto* standard = new SceneLook;  // lives as long as the process
    return looks.empty() ? *standard : *looks.back();
}

}  // namespace Engine
