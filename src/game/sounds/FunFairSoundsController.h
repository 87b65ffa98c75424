#pragma once
#include "game/sounds/EventSounds.h"

namespace Tambrel {

// The fun fair has a music of its own, which takes the place of the game's as long as the fair is there.
class FunFairSoundsController final : public EventSounds {
public:
    static void Describe(Engine::Describer<FunFairSoundsController>& type) { type.Base<EventSounds>(); }

private:
    void Listen(IGameEventService& events) override;
    void OnEnable() override;
};

}  // namespace Tambrel
