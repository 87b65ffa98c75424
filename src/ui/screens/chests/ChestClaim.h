#pragma once
#include "services/data/rewards/IRewardItem.h"
#include "services/events/GameEvents.h"
#include "services/inventory/InventoryItem.h"

namespace Tambrel {

// Tells that the player got what was in a chest. The placement is empty unless a video opened that very chest.
inline void ClaimChestItem(IGameEventService& events, const IRewardItem& item, const std::string& adPlacement) {
    events.ChestEvents.ChestItemClaimed.Raise(
        {adPlacement, item.GetRewardName(), item.CreateInventoryItem().has_value()});
}

}  // namespace Tambrel
