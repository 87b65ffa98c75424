#pragma once
#include "game/shooting/cannon/IAimController.h"

namespace Tambrel {

// Turns the cannon to a point of the boss: the better the aim, the nearer to its weak spot. Each shot takes another
// side.
class BossAimController final : public IAimController {
public:
    static void Describe(Engine::Describer<BossAimController>& type) { type.Base<IAimController>(); }

    void FinishAim(Engine::Delegate<> onFinish) override;
};

}  // namespace Tambrel
