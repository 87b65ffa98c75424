#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class ParticleSystem;
}

namespace Tambrel {

// The key inside a target that breaks.
struct KeyBoxContainer final : Engine::Component {
    static void Describe(Engine::Describer<KeyBoxContainer>& type);

    Engine::Ref<Engine::Transform> key;
    Engine::Ref<Engine::ParticleSystem> keyVfx;  // while it shows itself
};

}  // namespace Tambrel
