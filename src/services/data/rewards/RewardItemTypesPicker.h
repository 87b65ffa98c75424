#pragma once
#include "services/inventory/InventoryItem.h"

#include <vector>

// What a designer may make a reward of: nothing from the bonus worlds, and nothing that everybody starts with.
namespace Tambrel::RewardItemTypesPicker {

std::vector<CannonSkinType> GetCannonSkinTypes();
std::vector<GrindableType> GetGrindableTypes();
std::vector<GrinderSkinType> GetGrinderSkinTypes();
std::vector<TargetType> GetTargetTypes();

}  // namespace Tambrel::RewardItemTypesPicker
