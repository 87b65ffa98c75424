#pragma once
#include "engine/core/Event.h"
#include "game/flow/grinding/UaAbResolver.h"

#include <vector>

namespace Tambrel {

class StickInput;

// All sticks on the screen. Only those are shown that the player's control mode asks for.
class StickInputRepository {
public:
    static StickInputRepository& Instance();
    StickInputRepository();

    void Add(StickInput& stick);  // an error when it is there already
    void Remove(StickInput& stick);

    // The stick that steers; null when none is shown.
    const StickInput* Input() const;

private:
    void RefreshMode();

    UaAbResolver resolver;
    InputMode activeMode = InputMode::InvisibleStick;
    std::vector<StickInput*> sticks;  // they take themselves off
    Engine::Subscription controlsChanged;
};

}  // namespace Tambrel
