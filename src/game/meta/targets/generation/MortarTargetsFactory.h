#pragma once
#include "game/meta/targets/generation/AnchorsTargetsFactory.h"

namespace Tambrel {

// The row of a mortar level: it ends with the last anchor's target.
class MortarTargetsFactory final : public AnchorsTargetsFactory {
private:
    bool IsFinishTarget(size_t index, size_t count) const override { return index + 1 == count; }
};

}  // namespace Tambrel
