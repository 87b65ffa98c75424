#pragma once
#include "services/inventory/InventoryItem.h"
#include "services/levels/LevelInfo.h"

#include <vector>

namespace Tambrel {

namespace TargetTypesPoolFactory {

// What can stand in a level: some places have targets of their own, the others those that the player has unlocked.
std::vector<TargetType> Create(EnvironmentType environment);

std::vector<TargetType> GetUnlockedTargetTypes();  // in the shop's order
void EnsureUnlockedByDefaultTargets();             // a new player has some from the start, and they aren't news

}  // namespace TargetTypesPoolFactory

}  // namespace Tambrel
