#pragma once
#include "engine/describe/Enumeration.h"

namespace Kit {

// What a look of an item costs.
ENGINE_ENUM(ItemUnlockType, int, None = 0, Hammers = 1, RewardedVideo = 2)

ENGINE_ENUM(DecorObjectStatus, int, None = 0, Incomplete = 1, Complete = 2, Locked = 3)

// The occasion of an effect around an item: it is on offer, a look is tried, it is bought.
ENGINE_ENUM(ItemGroupVfxType, int, None = 0, Spot = 1, Switch = 2, Get = 3)

}  // namespace Kit
