#pragma once
#include "kit/widgets/FactorAnimation.h"

namespace Tambrel {

// The game's tween settings are the kit's.
using Kit::CommonAnimation;
using Kit::FactorAnimation;

}  // namespace Tambrel
