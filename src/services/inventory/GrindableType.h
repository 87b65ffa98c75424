#pragma once
#include "engine/describe/Enumeration.h"

namespace Tambrel {

// The toys. The player's inventory keeps these numbers: never change one.
ENGINE_ENUM(GrindableType, int, None = 0, Bat = 1, Bomb = 2, Bone = 3, BrownBark = 4, Candle = 5, Crystal_00 = 6,
            DarkBark = 8, GreyBark = 9, WhiteBark = 10, Oscar = 12, Pencil = 13, Bark_01 = 14, Bolt = 15, Pin = 18,
            Plunger = 19, Rocket_00 = 20, Spyglass = 21, Flashlight = 22, Bark_00 = 24, PisaTower = 26, Rocket_01 = 27,
            Spin = 28, Baluster = 30, Battery = 31, Cactus = 32, ChickenLeg = 33, Gnome = 34, Lollipop = 35, Broom = 36,
            Extinguisher = 37, Lipstick = 38, KitchenBanana = 1000, KitchenMarshmallow = 1001, KitchenSausage = 1002,
            KitchenZucchini = 1003, PiratesLeg = 2000, PiratesHook = 2001)

}  // namespace Tambrel
