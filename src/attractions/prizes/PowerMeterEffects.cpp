#include "attractions/prizes/PowerMeterEffects.h"

#include "engine/drawing/ParticleSystem.h"

using namespace Engine;

namespace Kit {

namespace {

void StopAndRewind(std::initializer_list<Ref<ParticleSystem>> effects) {
    for (const Ref<ParticleSystem>& effect : effects) {
        if (!effect) continue;
        effect->GoTo(0);
        effect->Stop();
    }
}

}  // namespace

void PowerMeterEffects::Describe(Describer<PowerMeterEffects>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(PowerMeterEffects, idleFrame, idleSign, wiresSign);
}
ENGINE_REGISTER(PowerMeterEffects);

void PowerMeterEffects::StopAll() { StopAndRewind({idleFrame, idleSign, wiresSign}); }

void PowerMeterCharacterEffectState::Describe(Describer<PowerMeterCharacterEffectState>& type) {
    ENGINE_FIELDS(PowerMeterCharacterEffectState, hitEffectTemplate);
}

void PowerMeterCharacterEffects::Describe(Describer<PowerMeterCharacterEffects>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(PowerMeterCharacterEffects, charging, godRays, hitEffectRoot, states);
}
ENGINE_REGISTER(PowerMeterCharacterEffects);

void PowerMeterCharacterEffects::StopAll() { StopAndRewind({charging, godRays}); }

}  // namespace Kit
