#pragma once
#include "engine/scene/Component.h"

#include <vector>

namespace Engine {
class ParticleSystem;
}

namespace Kit {

// One piece of a decoration.
class DecorItem final : public Engine::Component {
public:
    static void Describe(Engine::Describer<DecorItem>& type);

    std::string GetName() const { return "decor_" + Name(); }  // under which it is remembered

    void SetActive(bool active) { root->Owner().SetActive(active); }
    void Open();  // grows from the ground, once the camera has had time to come

private:
    // Set in the template
    Engine::Ref<Engine::Transform> root;
    std::vector<Engine::Ref<Engine::ParticleSystem>> showVfx;
};

}  // namespace Kit
