#pragma once
#include "game/sounds/EventSounds.h"

namespace Tambrel {

// On the lobby's room.
class LobbySoundsController final : public EventSounds {
public:
    static void Describe(Engine::Describer<LobbySoundsController>& type) { type.Base<EventSounds>(); }

private:
    void Listen(IGameEventService& events) override;
};

}  // namespace Tambrel
