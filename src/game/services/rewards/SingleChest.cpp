/*
 * Chooses the single chest's reward by passing the chest's own list of rewards and its own
 * preference key to NextInTurn.
 */
#include "game/services/rewards/SingleChest.h"

#include "game/services/data/ChestsData.h"
#include "game/services/data/DataHub.h"
#include "game/services/prefs/PrefsKeys.h"
#include "game/services/rewards/TurnByTurn.h"
#include "game/services/shop/IShopService.h"
#include "game/services/shop/RewardItemsController.h"

namespace Tambrel {

std::shared_ptr<const IRewardItem> SingleChest::GetRewardItem() {
    // The function gives NextInTurn the shop's next reward for an item kind.
    return NextInTurn(prefs, PrefsKeys::Chests::SingleChestRewardIndex, DataHub::Chests().singleChestSettings.rewards,
                      [this](InventoryItemType type) { return shop.RewardItemsController().GetNextRewardItem(type); });
}

}  // namespace Tambrel
