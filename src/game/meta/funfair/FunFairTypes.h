#pragma once
#include "engine/describe/Enumeration.h"

namespace Tambrel {

// What a look of a ride costs.
ENGINE_ENUM(ItemUnlockType, int, None = 0, Hammers = 1, RewardedVideo = 2)

ENGINE_ENUM(DecorObjectStatus, int, None = 0, Incomplete = 1, Complete = 2, Locked = 3)

// The size of the effects around a ride, and their occasion.
ENGINE_ENUM(ItemGroupVfxShape, int, None = 0, S = 1, M = 2, ShootAlley = 100)
ENGINE_ENUM(ItemGroupVfxType, int, None = 0, Spot = 1, Switch = 2, Get = 3)

}  // namespace Tambrel
