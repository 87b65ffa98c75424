/*
 * Picks what lies in the chests: the main prizes come in turn through NextInTurn, at an index kept
 * in the preferences, and the tickets are drawn at random from the lists in DataHub. The nine
 * chests and the single one keep separate indices, so neither moves the other on.
 */
#include "services/rewards/ChestsService.h"

#include "framework/RandomPicks.h"
#include "services/abtests/AbTestData.h"
#include "services/data/ChestsData.h"
#include "services/data/DataHub.h"
#include "services/prefs/PrefsKeys.h"
#include "services/rewards/TurnByTurn.h"
#include "services/shop/IShopService.h"
#include "services/shop/RewardItemsController.h"

#include <algorithm>

namespace Tambrel {

std::shared_ptr<const IRewardItem> NineChests::GetBestPrize() {
    return NextInTurn(prefs, PrefsKeys::Chests::BestPrizeIndex, DataHub::Chests().nineChestsSettings.bestPrizes,
                      [this](InventoryItemType type) { return shop.RewardItemsController().GetNextRewardItem(type); });
}

int NineChests::BestPrizeOpenIndex() const {
    const std::vector<int>& configured = AbTestData::Instance().bestPrizeOpenIndices;
    // A copy, since the fallback list belongs to a temporary AbTestData that is gone after this
    // line.
    const std::vector<int> indices = configured.empty() ? AbTestData().bestPrizeOpenIndices : configured;
    const auto turn = static_cast<unsigned>(prefs.GetInt(PrefsKeys::Chests::BestPrizeIndex, 0));
    // The list repeats: with indices 2, 4, 7 and a stored turn of 4, 4 % 3 = 1 picks the 4. A
    // configured 12 would become 8.
    return std::clamp(indices[turn % indices.size()], 0, 8);
}

std::shared_ptr<const IRewardItem> NineChests::GetTopCommonItem() const {
    return std::make_shared<TicketsRewardItem>(RandomObject(DataHub::Chests().nineChestsSettings.topCommonPrizes));
}

std::vector<std::shared_ptr<const IRewardItem>> NineChests::GetCommonItems(int count) const {
    std::vector<TicketsRewardItem> prizes = DataHub::Chests().nineChestsSettings.commonPrizes;
    Shuffle(prizes);
    // Cut after the shuffle, so that any prize may be among them; asking for 6 out of 4 gives 4.
    prizes.resize(std::min(prizes.size(), static_cast<size_t>(count)));
    std::vector<std::shared_ptr<const IRewardItem>> items;
    for (const TicketsRewardItem& prize : prizes) items.push_back(std::make_shared<TicketsRewardItem>(prize));
    return items;
}

std::shared_ptr<const IRewardItem> SingleChest::GetRewardItem() {
    return NextInTurn(prefs, PrefsKeys::Chests::SingleChestRewardIndex, DataHub::Chests().singleChestSettings.rewards,
                      [this](InventoryItemType type) { return shop.RewardItemsController().GetNextRewardItem(type); });
}

}  // namespace Tambrel
