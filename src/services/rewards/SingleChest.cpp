/*
 * Gives the single chest's reward by going through a configured list in turn, with the place kept
 * in the preferences.
 */
#include "services/rewards/SingleChest.h"

#include "services/data/ChestsData.h"
#include "services/data/DataHub.h"
#include "services/prefs/PrefsKeys.h"
#include "services/rewards/TurnByTurn.h"
#include "services/shop/IShopService.h"
#include "services/shop/RewardItemsController.h"

namespace Tambrel {

std::shared_ptr<const IRewardItem> SingleChest::GetRewardItem() {
    // The shop is asked through a callback, so NextInTurn decides for which types.
    return NextInTurn(prefs, PrefsKeys::Chests::SingleChestRewardIndex, DataHub::Chests().singleChestSettings.rewards,
                      [this](InventoryItemType type) { return shop.RewardItemsController().GetNextRewardItem(type); });
}

}  // namespace Tambrel
