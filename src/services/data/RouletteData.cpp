/*
 * Fills the wheel with rewards and draws one of them. Ticket amounts are shuffled over the places
 * first, then skins from the shop replace four of them, or the tickets there are multiplied when
 * no skin is left. The finished pack goes back to the caller, who hands it in again for the draw.
 */
#include "services/data/RouletteData.h"

#include "framework/RandomPicks.h"
#include "services/abtests/AbTestData.h"
#include "services/rewards/RouletteRewardInfo.h"
#include "services/shop/IShopService.h"
#include "services/shop/RewardItemsController.h"

using namespace Engine;

namespace Tambrel {

namespace {

// Where the skins go; the places between them keep tickets.
constexpr std::pair<InventoryItemType, size_t> skinPlaces[] = {
    {InventoryItemType::Cannon, 0},
    {InventoryItemType::Grindable, 2},
    {InventoryItemType::Grinder, 4},
    {InventoryItemType::Target, 6},
};

std::shared_ptr<RouletteRewardInfo> RewardFor(const InventoryItem& item) {
    switch (item.ItemType()) {
        case InventoryItemType::Cannon: {
            auto reward = std::make_shared<CannonRouletteRewardInfo>();
            reward->skinType = item.AsCannonSkin();
            return reward;
        }
        case InventoryItemType::Grindable: {
            auto reward = std::make_shared<GrindableRouletteRewardInfo>();
            reward->SkinType = item.AsGrindable();
            return reward;
        }
        case InventoryItemType::Grinder: {
            auto reward = std::make_shared<GrinderRouletteRewardInfo>();
            reward->SkinType = item.AsGrinderSkin();
            return reward;
        }
        // Takes every kind without a case above; of those in skinPlaces, that is just Target.
        default: {
            auto reward = std::make_shared<TargetRouletteRewardInfo>();
            reward->SkinType = item.AsTarget();
            return reward;
        }
    }
}

}  // namespace

void RouletteData::Describe(Describer<RouletteData>& type) { type.Base<Kit::RouletteWheelData>(); }
ENGINE_REGISTER(RouletteData);

RouletteData::Rewards RouletteData::GetRewardPack(IShopService& shop) const {
    const AbTestData& values = AbTestData::Instance();
    // A list of another length would leave places empty or have too many, so the default amounts
    // are used instead. The list in use needs at least seven amounts, since skinPlaces goes up to
    // index 6.
    const bool fillsTheWheel = values.rouletteTicketRewards.size() == static_cast<size_t>(SegmentsCount());

    std::vector<std::shared_ptr<CurrencyRouletteRewardInfo>> tickets;
    for (const int amount : fillsTheWheel ? values.rouletteTicketRewards : AbTestData().rouletteTicketRewards) {
        tickets.push_back(std::make_shared<CurrencyRouletteRewardInfo>());
        tickets.back()->value = amount;
    }
    // Must come before the copy into rewards, so that a place means the same reward in both
    // vectors.
    Shuffle(tickets);

    Rewards rewards(tickets.begin(), tickets.end());
    for (const auto& [type, place] : skinPlaces) {
        if (const auto next = shop.RewardItemsController().GetNextRewardItem(type)) {
            rewards[place] = RewardFor(*next->CreateInventoryItem());
        } else {
            // Both vectors share the reward objects, so the change shows in rewards too. The cast
            // drops the fraction: 25 tickets with a multiplier of 1.5 become 37.
            int& amount = tickets[place]->value;
            amount = static_cast<int>(static_cast<float>(amount) * values.rouletteNoSkinTicketsMultiplier);
        }
    }
    return rewards;
}

const std::shared_ptr<RouletteRewardInfo>& RouletteData::GetRandomSpinReward(const Rewards& rewards) const {
    std::vector<int> weights;
    // An empty place gets weight 0 instead of being skipped, which keeps the indices of weights
    // and rewards in step.
    for (const auto& reward : rewards) weights.push_back(reward ? reward->WeightFromPack : 0);
    // With four rewards of weight 1, the weights become 2, 1, 1, 1, so the first has two chances
    // in five. It applies to tickets in that place as well.
    if (!rewards.empty() && rewards.front()) ++weights.front();
    return rewards[DrawByWeight(weights)];
}

}  // namespace Tambrel
