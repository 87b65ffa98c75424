#pragma once
#include "engine/describe/Enumeration.h"

namespace Tambrel {

// How a shot flies: straight, in an arc, or along a curve.
ENGINE_ENUM(CannonPhysicsType, int, None = 0, Cannon = 1, Mortar = 2, ShotCurve = 3)

}  // namespace Tambrel
