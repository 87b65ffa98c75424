#pragma once
#include "attractions/park/CannonBase.h"

namespace Tambrel {

// The shot of the game's cannons, which all smoke alike.
class CannonAnimation final : public Kit::CannonAnimationBase {
public:
    static void Describe(Engine::Describer<CannonAnimation>& type) { type.Base<CannonAnimationBase>(); }

private:
    void CreateShotVfx(Engine::Transform* muzzle) override;
};

// The game's own; the kit's is in kit_templates/builder/scene/.
// On the root of each cannon's template.
class Cannon final : public Kit::CannonBase<CannonAnimation> {
public:
    static void Describe(Engine::Describer<Cannon>& type) { type.Base<CannonBase>(); }
};

}  // namespace Tambrel
