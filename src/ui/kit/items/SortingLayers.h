#pragma once
#include "engine/describe/Enumeration.h"

namespace Kit {

// The engine numbers its sorting layers; the kit's templates call them by these names, or write the number as the name.
ENGINE_ENUM(SortingLayer, int, Background = -1, Default = 0, Foreground = 1)

int SortingLayerNumber(const std::string& name);  // no name means the default one; so does a wrong one, with a warning

}  // namespace Kit
