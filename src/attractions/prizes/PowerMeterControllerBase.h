#pragma once
#include "attractions/prizes/PowerMeterAnimations.h"
#include "engine/core/Event.h"

namespace Engine {
class TrackEntry;
}

namespace Kit {

class PowerMeterEffects;

// How a strength machine takes a hit: the blow, lamps and gauge, then the prize that the gauge has reached. The third
// hit bursts the lamps. A subclass counts the hits, fills the slots and says when a hit is over.
class PowerMeterControllerBase : public Engine::Component {
public:
    static void Describe(Engine::Describer<PowerMeterControllerBase>& type);

    const PowerMeterAnimations& Animations() const { return animations; }

    static void SetLayer(Engine::SceneObject& object, Engine::Layer layer) { object.SetLayer(layer, true); }

protected:
    void StartMachine();  // the gauge stands empty and waits
    void StopMachine();   // nothing more comes of a hit that is under way

    virtual int Hits() const = 0;
    virtual std::shared_ptr<Engine::TrackEntry> PlayAnimation(const std::string& animationName, bool isLoop,
                                                              int animationIndex);

    // The steps of a hit, which counts from 1.
    virtual void PowerMeter_OnHitStart(int hit);
    virtual void PowerMeterAnimation_Event(Engine::TrackEntry& entry, const std::string& eventName);
    virtual void OnButtonHit(int hits);
    virtual void OnProgressStartFill(int hits);
    virtual void OnProgressFillEnd();
    virtual void SlotAnimation_Complete(Engine::TrackEntry& entry);
    virtual void PowerMeterAnimation_Complete(Engine::TrackEntry&) {}

private:
    const PowerMeterAnimationState& StateOf(int hit) const;
    void LightLamp(const std::string& boneName);
    void BurstLamps();
    Engine::SceneObject* Spawn(const Engine::Ref<Engine::SceneObject>& effectTemplate, Engine::Transform* parent);

    // Set in the template
    Engine::Ref<Engine::Transform> root;  // of the effects
    Engine::Ref<Engine::Skeleton> animator;
    PowerMeterAnimations animations;

    Engine::Ref<PowerMeterEffects> effects;
    std::shared_ptr<Engine::TrackEntry> powerMeterAnimation, fillProgressAnimation, slotAnimation;
    Engine::Subscription hitEvent, hitCompleted, slotCompleted;
    std::vector<Engine::Ref<Engine::SceneObject>> lamps;    // the lights
    std::vector<Engine::Ref<Engine::SceneObject>> spawned;  // all that the hits have brought
};

}  // namespace Kit
