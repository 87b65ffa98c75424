#include "attractions/prizes/PowerMeterCharacterBase.h"

#include "attractions/prizes/PowerMeterEffects.h"
#include "engine/animation/Animator.h"
#include "engine/drawing/ParticleSystem.h"
#include "engine/scene/Need.h"
#include "engine/scene/TreeCopy.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Kit {

void PowerMeterCharacterBase::Describe(Describer<PowerMeterCharacterBase>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(PowerMeterCharacterBase, animator, effects);
    type.Method("Charging", &PowerMeterCharacterBase::Charging);
    type.Method("Discharge", &PowerMeterCharacterBase::Discharge);
}

void PowerMeterCharacterBase::OnWake() {
    if (!animator) animator = &Need<Animator>(*this);
    if (!effects) effects = &Need<PowerMeterCharacterEffects>(*this);
    if (effects->states.size() < 3)
        BlameTemplateOf(Owner(), "PowerMeterCharacterEffects.states", "Each hit needs one.");
}

void PowerMeterCharacterBase::StopCharacter() {
    Tweens::Kill(this);
    if (effects) effects->StopAll();
    if (hitEffect) hitEffect->Destroy();
}

void PowerMeterCharacterBase::PowerMeter_OnHitStart(int hits) {
    SetHitEffect(hits);
    if (hits == 1) PlayHit();
    else if (hits == 2) PlaySuperHit();
    else if (hits == 3) PlayMegaHit();
}

void PowerMeterCharacterBase::PlayHit() { animator->SetTrigger("HitLight"); }

void PowerMeterCharacterBase::PlaySuperHit() {
    animator->SetTrigger("HitMedium");
    effects->godRays->Play();
}

void PowerMeterCharacterBase::PlayMegaHit() { animator->SetTrigger("HitHeavy"); }

void PowerMeterCharacterBase::Charging() { effects->charging->Play(); }

void PowerMeterCharacterBase::SetHitEffect(int hits) {
    hitEffectTemplate = effects->states.at(static_cast<size_t>(hits - 1)).hitEffectTemplate;
    if (hitEffect) hitEffect->Destroy();
}

void PowerMeterCharacterBase::PlayHitEffect() {
    if (!hitEffectTemplate) return;
    hitEffect = &Instantiate(*hitEffectTemplate, effects->hitEffectRoot.Get());
    hitEffect->SetLayer(Owner().Layer(), true);
}

}  // namespace Kit
