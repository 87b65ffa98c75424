#pragma once
#include "engine/describe/Enumeration.h"

namespace Tambrel {

// The screens that the player sees one at a time. Their names are part of their templates' paths.
ENGINE_ENUM(ScreenType, int, None = 0, Menu = 1, Grinding = 2, ShootingGallery = 3, Result = 4, Result_bonus = 5,
            Shop = 6, Chests = 7, NewTrophy = 8, SingleChest = 9, ShootingGalleryMinigun = 10, FunFair = 11,
            MetaShop = 12, Roulette = 13, PowerMeter = 14)

// Small windows above a screen.
ENGINE_ENUM(PopupType, int, None = 0, Settings = 1, DailyReward = 2)

}  // namespace Tambrel
