#pragma once
#include "engine/maths/Random.h"

#include <span>

namespace Tambrel {

// Picks a place of the list, the heavier the more often. -1 when nothing has a weight.
int GetChoiceIndexWithWeights(std::span<const float> weights, Engine::Random& random = Engine::Random::Shared());

}  // namespace Tambrel
