#pragma once
#include "attractions/park/ParkTypes.h"

namespace Tambrel {

using Kit::DecorObjectStatus;
using Kit::ItemGroupVfxType;
using Kit::ItemUnlockType;

// The size of the effects around a ride.
ENGINE_ENUM(ItemGroupVfxShape, int, None = 0, S = 1, M = 2, ShootAlley = 100)

}  // namespace Tambrel
