#pragma once
#include "game/meta/sounds/EventSounds.h"

namespace Tambrel {

// The wheel hums. A toy that is held against it makes it sing lower and lower, the louder the more is worn away.
class GrindingSoundsController final : public EventSounds {
public:
    static void Describe(Engine::Describer<GrindingSoundsController>& type) { type.Base<EventSounds>(); }

private:
    void Listen(IGameEventService& events) override;
    void OnUpdate() override;
    void OnDisable() override;

    void BeginGrinding(GrindEvents& events);
    void PressToy();
    void LiftToy();
    void WarnOnce();
    void StopWheel();

    Engine::Subscription touchBegan, touchEnded;  // from the start of the grinding until the toy leaves the wheel
    Engine::Ref<IAudioSourceWrapper> idleLoop, grindingLoop, badSharpened;
    float progress = 0, incorrectProgress = 0;  // as last heard of, from 0 to 1
    float wornThisFrame = 0;
    float loudness = 0;  // share of the grinding loop's own volume
    float loopVolume = 1;
};

}  // namespace Tambrel
