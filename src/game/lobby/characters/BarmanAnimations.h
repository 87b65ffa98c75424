#pragma once
#include "game/lobby/LobbyListener.h"

namespace Engine {
class Animator;
}

namespace Tambrel {

// He cheers at every new item and trophy.
class BarmanAnimations final : public LobbyListener {
public:
    static void Describe(Engine::Describer<BarmanAnimations>& type);

private:
    void Listen(LobbyEvents& events) override;
    void Cheer();

    Engine::Ref<Engine::Animator> barmanAnimator;  // set in the template
};

}  // namespace Tambrel
