#pragma once
#include "attractions/park/CannonAnimationBase.h"

namespace Tambrel {

// The shot of the game's cannons, which all smoke alike.
class CannonAnimation final : public Kit::CannonAnimationBase {
public:
    static void Describe(Engine::Describer<CannonAnimation>& type) { type.Base<CannonAnimationBase>(); }

private:
    void CreateShotVfx(Engine::Transform* muzzle) override;
};

}  // namespace Tambrel
