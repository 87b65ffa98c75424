#pragma once
#include "services/inventory/InventoryItem.h"

#include <string>

namespace Tambrel::BossTitles {

// What the boss is called on the screen; an error for other targets.
std::string Get(TargetType boss);

}  // namespace Tambrel::BossTitles
