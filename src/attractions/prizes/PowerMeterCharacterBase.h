#pragma once
#include "engine/scene/SceneObject.h"

namespace Engine {
class Animator;
}

namespace Kit {

class PowerMeterCharacterEffects;

// Swings at a strength machine, harder each time. A subclass hears of the hits.
class PowerMeterCharacterBase : public Engine::Component {
public:
    static void Describe(Engine::Describer<PowerMeterCharacterBase>& type);

    // Called by the clips: while it winds up, and when the hammer lands.
    virtual void Charging();
    virtual void Discharge() { PlayHitEffect(); }

protected:
    void OnWake() override;
    void StopCharacter();

    virtual void PowerMeter_OnHitStart(int hits);
    virtual void PlayHit();
    virtual void PlaySuperHit();
    virtual void PlayMegaHit();
    virtual void SetHitEffect(int hits);
    virtual void PlayHitEffect();

private:
    // Set in the template, or else those beside it
    Engine::Ref<Engine::Animator> animator;
    Engine::Ref<PowerMeterCharacterEffects> effects;

    Engine::Ref<Engine::SceneObject> hitEffectTemplate, hitEffect;
};

}  // namespace Kit
