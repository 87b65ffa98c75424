#pragma once
#include "engine/scene/SceneObject.h"

namespace Engine {
class ParticleSystem;
}

// The particles of a strength machine and of the one who hits it. Each lies beside its controller.
namespace Kit {

class PowerMeterEffects final : public Engine::Component {
public:
    static void Describe(Engine::Describer<PowerMeterEffects>& type);

    void StopAll();

    Engine::Ref<Engine::ParticleSystem> idleFrame;  // until the first hit
    Engine::Ref<Engine::ParticleSystem> idleSign;   // until the last one
    Engine::Ref<Engine::ParticleSystem> wiresSign;  // after it
};

struct PowerMeterCharacterEffectState {
    static void Describe(Engine::Describer<PowerMeterCharacterEffectState>& type);

    Engine::Ref<Engine::SceneObject> hitEffectTemplate;
};

class PowerMeterCharacterEffects final : public Engine::Component {
public:
    static void Describe(Engine::Describer<PowerMeterCharacterEffects>& type);

    void StopAll();

    Engine::Ref<Engine::ParticleSystem> charging, godRays;
    Engine::Ref<Engine::Transform> hitEffectRoot;
    std::vector<PowerMeterCharacterEffectState> states;  // one for each hit
};

}  // namespace Kit
