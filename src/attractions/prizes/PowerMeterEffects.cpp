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
    type.Field("idleFrame", &PowerMeterEffects::idleFrame);
    type.Field("idleSign", &PowerMeterEffects::idleSign);
    type.Field("wiresSign", &PowerMeterEffects::wiresSign);
}
ENGINE_REGISTER(PowerMeterEffects);

void PowerMeterEffects::StopAll() { StopAndRewind({idleFrame, idleSign, wiresSign}); }

void PowerMeterCharacterEffectState::Describe(Describer<PowerMeterCharacterEffectState>& type) {
    type.Field("hitEffectTemplate", &PowerMeterCharacterEffectState::hitEffectTemplate);
}

void PowerMeterCharacterEffects::Describe(Describer<PowerMeterCharacterEffects>& type) {
    type.Base<Component>();
    type.Field("charging", &PowerMeterCharacterEffects::charging);
    type.Field("godRays", &PowerMeterCharacterEffects::godRays);
    type.Field("hitEffectRoot", &PowerMeterCharacterEffects::hitEffectRoot);
    type.Field("states", &PowerMeterCharacterEffects::states);
}
ENGINE_REGISTER(PowerMeterCharacterEffects);

void PowerMeterCharacterEffects::StopAll() { StopAndRewind({charging, godRays}); }

}  // namespace Kit
