#pragma once
#include "services/data/rewards/IRewardItem.h"
#include "services/inventory/InventoryItem.h"

#include <optional>
#include <string>

namespace Tambrel {

// A prize that is the player's already, but is given only when its chest has opened or its wheel has stopped. While
// this lives, the prize is noted in the preferences: if the game is killed meanwhile, the next start gives it.
class OwedPrize {
public:
    explicit OwedPrize(const IRewardItem& prize) : OwedPrize(prize.CreateInventoryItem(), prize.RewardAmount()) {}
    OwedPrize(const std::optional<InventoryItem>& item, int tickets);  // the item, or else the tickets
    ~OwedPrize();
    OwedPrize(const OwedPrize&) = delete;
    OwedPrize& operator=(const OwedPrize&) = delete;

    static void GiveThoseOfLastRun();

private:
    std::string note;
};

}  // namespace Tambrel
