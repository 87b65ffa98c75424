#pragma once
#include "attractions/park/FreeLookTarget.h"

namespace Kit::Builder {

// Beside a collider of the park: something to take a close look at.
class BuilderFreeLookTarget final : public FreeLookTarget {
public:
    static void Describe(Engine::Describer<BuilderFreeLookTarget>& type) { type.Base<FreeLookTarget>(); }
};

}  // namespace Kit::Builder
