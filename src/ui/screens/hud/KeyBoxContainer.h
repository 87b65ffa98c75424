#pragma once
#include "engine/drawing/ParticleSystem.h"
#include "engine/scene/Component.h"

namespace Tambrel {

// The key inside a target that breaks.
class KeyBoxContainer final : public Engine::Component {
public:
    static void Describe(Engine::Describer<KeyBoxContainer>& type);

    Engine::Transform& Key() const { return *key; }
    Engine::ParticleSystem* KeyVfx() const { return keyVfx.Get(); }

private:
    Engine::Ref<Engine::Transform> key;
    Engine::Ref<Engine::ParticleSystem> keyVfx;  // while it shows itself
};

}  // namespace Tambrel
