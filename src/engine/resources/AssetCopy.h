#pragma once
#include "engine/resources/Asset.h"

namespace Engine {

// A data asset of its own with the same described values and name, to change while the game runs. It has no path.
std::shared_ptr<Asset> CopyAsset(const Asset& original);

template <class T>
std::shared_ptr<T> CopyAsset(const T& original) {
    return std::dynamic_pointer_cast<T>(CopyAsset(static_cast<const Asset&>(original)));
}

}  // namespace Engine
