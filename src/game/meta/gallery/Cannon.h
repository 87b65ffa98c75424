#pragma once
#include "game/meta/gallery/CannonAnimation.h"
#include "ui/kit/park/CannonBase.h"

namespace Tambrel {

// On the root of each cannon's template.
class Cannon final : public Kit::CannonBase<CannonAnimation> {
public:
    static void Describe(Engine::Describer<Cannon>& type) { type.Base<CannonBase>(); }
};

}  // namespace Tambrel
