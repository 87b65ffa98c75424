#pragma once
#include "engine/describe/Enumeration.h"

namespace Tambrel {

// The screens that the player sees one at a time. Their names are part of their templates' paths.
ENGINE_ENUM(ScreenType, int, None = 0, Menu = 1, Grinding = 2, ShootingGallery = 3, Result = 4, Result_bonus = 5,
            Shop = 6, Chests = 7, NewTrophy = 8, SingleChest = 9, ShootingGalleryMinigun = 10, FunFair = 11,
            MetaShop = 12, Roulette = 13, PowerMeter = 14)

// Small windows above a screen.
ENGINE_ENUM(PopupType, int, None = 0, Settings = 1, DailyReward = 2)

// How a level of the progress map stands to the one that the player is at.
ENGINE_ENUM(ProgressMapItemState, int, None = 0, Incomplete = 1, Current = 2, Complete = 3)

// The faces beside the announcer's words, from the worst to the best of each kind.
ENGINE_ENUM(AnnouncerEmotionType, int, None = 0, Negative_00 = 1, Negative_01 = 2, Negative_02 = 3, Positive_00 = 4,
            Positive_01 = 5, Positive_02 = 6, Positive_03 = 7, Positive_04 = 8)

}  // namespace Tambrel
