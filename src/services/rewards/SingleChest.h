#pragma once
#include "services/data/rewards/IRewardItem.h"

namespace Tambrel {

class IPrefsService;
class IShopService;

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

}  // namespace Tambrel
