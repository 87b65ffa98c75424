#pragma once
#include "engine/describe/Enumeration.h"

namespace Tambrel {

// What the game is doing. Whoever wants another state asks the game manager for it.
ENGINE_ENUM(GameStateType, int, None = 0,
            Reset = 1,  // builds the level anew and goes on to Grinding
            Grinding = 2, ShootingGallery = 3, Result = 4, Shop = 5, Roulette = 6, FunFairFreeLook = 7)

}  // namespace Tambrel
