#pragma once
#include "game/grinding/UaAbResolver.h"
#include "game/grinding/controls/GrindableMover.h"

namespace Tambrel {

// Moves a toy that tilts by itself: as long as it is held against the wheel its tip rises, so that the wheel eats into
// it further and further down. Letting go lays it back.
class AutoAttackAngle final : public GrindableMover {
public:
    static void Describe(Engine::Describer<AutoAttackAngle>& type) { type.Base<GrindableMover>(); }

private:
    void OnUpdate() override;
    void OnCameIn() override;
    void OnLeaving() override;

    UaAbResolver resolver;
    float attackAngle = 0;  // degrees since it has reached the wheel
};

}  // namespace Tambrel
