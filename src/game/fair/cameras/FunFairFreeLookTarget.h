#pragma once
#include "attractions/park/FreeLookTarget.h"

namespace Tambrel {

// Beside a collider of the fun fair: something to take a close look at.
class FunFairFreeLookTarget final : public Kit::FreeLookTarget {
public:
    static void Describe(Engine::Describer<FunFairFreeLookTarget>& type) { type.Base<FreeLookTarget>(); }
};

}  // namespace Tambrel
