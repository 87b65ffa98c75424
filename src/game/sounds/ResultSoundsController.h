#pragma once
#include "game/sounds/EventSounds.h"

namespace Tambrel {

// The result has a music of its own, with a bang before it. The game's music waits meanwhile.
class ResultSoundsController final : public EventSounds {
public:
    static void Describe(Engine::Describer<ResultSoundsController>& type) { type.Base<EventSounds>(); }

private:
    void Listen(IGameEventService& events) override;
};

}  // namespace Tambrel
