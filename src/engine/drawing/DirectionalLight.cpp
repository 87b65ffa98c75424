#include "engine/drawing/DirectionalLight.h"

#include <vector>

namespace Engine {

namespace {
std::vector<DirectionalLight*> lights;
}

void DirectionalLight::Describe(Describer<DirectionalLight>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(DirectionalLight, colour, strength, shadowStrength, shadowSoftness, shadowDistance);
}
ENGINE_REGISTER(DirectionalLight);

void DirectionalLight::OnEnable() { lights.push_back(this); }
void DirectionalLight::OnDisable() { std::erase(lights, this); }
DirectionalLight* DirectionalLight::Current() { return lights.empty() ? nullptr : lights.back(); }

}  // namespace Engine
