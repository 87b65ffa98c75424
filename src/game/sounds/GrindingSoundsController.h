#pragma once
#include "game/sounds/EventSounds.h"

namespace Tambrel {

// The wheel hums. A toy that is held against it makes it sing lower and lower.
class GrindingSoundsController final : public EventSounds {
public:
    static void Describe(Engine::Describer<GrindingSoundsController>& type) { type.Base<EventSounds>(); }

private:
    void Listen(IGameEventService& events) override;
    void OnDisable() override;

    void BeginGrinding(GrindEvents& events);
    void PressToy();
    void LiftToy();
    void WarnOnce();
    void StopWheel();

    Engine::Subscription touchBegan, touchEnded;  // from the start of the grinding until the toy leaves the wheel
    Engine::Ref<IAudioSourceWrapper> idleLoop, grindingLoop, badSharpened;
};

}  // namespace Tambrel
