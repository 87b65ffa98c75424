#pragma once
#include "engine/scene/Transform.h"

#include <string>
#include <vector>

namespace Engine {
class ParticleSystem;
}

namespace Tambrel {

// What flies where the wheel cuts: shavings of the toy's own material, and sparks and smoke for some toys.
class GrinderVfx final : public Engine::Component {
public:
    static void Describe(Engine::Describer<GrinderVfx>& type);

private:
    void OnEnable() override;
    void OnLateUpdate() override;

    void PrepareForGrindable();
    Engine::ParticleSystem& Add(const std::string& path);

    Engine::Ref<Engine::Transform> sparksParent;  // goes to wherever the wheel cuts

    std::vector<Engine::Ref<Engine::ParticleSystem>> effects;
    float secondsSinceCut = 0;
};

}  // namespace Tambrel
