#pragma once
#include "game/shooting/cannon/IAimController.h"

namespace Tambrel {

// Fires straight ahead.
class DefaultAimController final : public IAimController {
public:
    static void Describe(Engine::Describer<DefaultAimController>& type) { type.Base<IAimController>(); }

    void FinishAim(Engine::Delegate<> onFinish) override { onFinish(); }
};

}  // namespace Tambrel
