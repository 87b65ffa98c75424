#pragma once
#include "services/data/rewards/IRewardItem.h"

#include <vector>

namespace Tambrel {

class IPrefsService;
class IShopService;

// The room with nine chests, three of which the player's keys open. One holds the best prize.
class NineChests {
public:
    static constexpr int KeysRequiredToShowScreen = 3;

    NineChests(IPrefsService& prefs, IShopService& shop) : prefs(prefs), shop(shop) {}

    // The next thing that the player doesn't own; null when there is none left.
    std::shared_ptr<const IRewardItem> GetBestPrize();
    int BestPrizeOpenIndex() const;  // how many chests are opened before it comes, 0 to 8; ask after taking the prize
    std::shared_ptr<const IRewardItem> GetTopCommonItem() const;
    std::vector<std::shared_ptr<const IRewardItem>> GetCommonItems(int count) const;  // all different

private:
    IPrefsService& prefs;
    IShopService& shop;
};

// One chest, for players who haven't enough keys for nine.
class SingleChest {
public:
    SingleChest(IPrefsService& prefs, IShopService& shop) : prefs(prefs), shop(shop) {}

    // The next thing that the player doesn't own; null when there is none left.
    std::shared_ptr<const IRewardItem> GetRewardItem();

private:
    IPrefsService& prefs;
    IShopService& shop;
};

// The chests that may follow a level.
class IChestsService {
public:
    virtual ~IChestsService() = default;

    virtual Tambrel::NineChests& NineChests() = 0;
    virtual Tambrel::SingleChest& SingleChest() = 0;
};

class ChestsServiceImpl final : public IChestsService {
public:
    ChestsServiceImpl(IPrefsService& prefs, IShopService& shop) : nineChests(prefs, shop), singleChest(prefs, shop) {}

    Tambrel::NineChests& NineChests() override { return nineChests; }
    Tambrel::SingleChest& SingleChest() override { return singleChest; }

private:
    Tambrel::NineChests nineChests;
    Tambrel::SingleChest singleChest;
};

}  // namespace Tambrel
