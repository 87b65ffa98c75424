#pragma once
#include "attractions/park/CannonBase.h"
#include "game/shooting/cannon/CannonAnimation.h"

namespace Tambrel {

// On the root of each cannon's template.
class Cannon final : public Kit::CannonBase<CannonAnimation> {
public:
    static void Describe(Engine::Describer<Cannon>& type) { type.Base<CannonBase>(); }
};

}  // namespace Tambrel
