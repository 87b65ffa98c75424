#include "engine/drawing/SceneLook.h"

#include <vector>

namespace Engine {

namespace {
std::vector<SceneLook*> looks;
}

void SceneLook::Describe(Describer<SceneLook>& type) {
    type.Base<Component>();
    type.Field("ambientStrength", &SceneLook::ambientStrength);
    type.Field("skyLight", &SceneLook::skyLight);
    type.Field("floorColour", &SceneLook::floorColour);
    type.Field("rimLight", &SceneLook::rimLight);
    type.Field("rimStrength", &SceneLook::rimStrength);
    type.Field("skybox", &SceneLook::skybox);
}
ENGINE_REGISTER(SceneLook);

void SceneLook::OnEnable() { looks.push_back(this); }
void SceneLook::OnDisable() { std::erase(looks, this); }

const SceneLook& SceneLook::Current() {
    static const auto* standard = new SceneLook;  // lives as long as the process
    return looks.empty() ? *standard : *looks.back();
}

}  // namespace Engine
