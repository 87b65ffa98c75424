#pragma once
#include "engine/core/Event.h"
#include "game/grinding/UaAbResolver.h"

#include <vector>

namespace Tambrel {

class IStickInput;

// All sticks on the screen. Only those are shown that the player's control mode asks for.
class StickInputRepository {
public:
    static StickInputRepository& Instance();
    StickInputRepository();

    void Add(IStickInput& stick);  // an error when it is there already
    void Remove(IStickInput& stick);

    // The stick that steers; null when none is shown, or while input is switched off.
    const IStickInput* Input() const;
    void SetInputActive(bool active) { isActive = active; }

    void RefreshMode();

private:
    UaAbResolver resolver;
    InputMode activeMode = InputMode::InvisibleStick;
    bool isActive = true;
    std::vector<IStickInput*> sticks;  // they take themselves off
    Engine::Subscription controlsChanged;
};

}  // namespace Tambrel
