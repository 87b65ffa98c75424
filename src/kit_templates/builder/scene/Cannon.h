#pragma once
#include "attractions/park/CannonBase.h"

#include <memory>

namespace Engine {
class Template;
}

namespace Kit::Builder {

class CannonAnimation final : public CannonAnimationBase {
public:
    static void Describe(Engine::Describer<CannonAnimation>& type);

private:
    void CreateShotVfx(Engine::Transform* muzzle) override;

    std::shared_ptr<Engine::Template> shotVfx;  // may be missing; it has to destroy itself
};

// The kit's; the game's own is in game/shooting/cannon/.
// A cannon that stands in the park. It fires only when the game plays its animation.
class Cannon final : public CannonBase<CannonAnimation> {
public:
    static void Describe(Engine::Describer<Cannon>& type) { type.Base<CannonBase>(); }
};

}  // namespace Kit::Builder
