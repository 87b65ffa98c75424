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

// A prize on its way from a chest, the wheel or the machine to the player. However many ways lead there, it is given
// once:
//
//     prize.Win(reward);         // the wheel turns
//     prize.Promise();           // a video has paid for it
//     prize.Give();              // the wheel has stopped
//     prize.GiveIfPromised();    // the player leaves
class WonPrize {
public:
    void Win(const IRewardItem& reward) { Win(reward.CreateInventoryItem(), reward.RewardAmount()); }
    void Win(std::optional<InventoryItem> item, int tickets);  // the item, or else the tickets

    // From now on the player gets it in any case, even when the game is killed.
    void Promise();

    bool Give();  // false when there is nothing, or nothing any more
    void GiveIfPromised() {
        if (owed) Give();
    }

private:
    struct Prize {
        std::optional<InventoryItem> item;
        int tickets;
    };
    std::optional<Prize> prize;  // until it is given
    std::optional<OwedPrize> owed;
};

}  // namespace Tambrel
