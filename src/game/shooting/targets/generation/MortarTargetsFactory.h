#pragma once
#include "game/shooting/targets/generation/AnchorsTargetsFactory.h"

namespace Tambrel {

// The row of a mortar level: it ends with the last anchor's target.
class MortarTargetsFactory final : public AnchorsTargetsFactory {
private:
    bool IsFinishTarget(int index) const override { return index + 1 == GetTargetsCount(); }
    float GetTargetDistanceFromStart(int) const override { return 0; }
};

}  // namespace Tambrel
