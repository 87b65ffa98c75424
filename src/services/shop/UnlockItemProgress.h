#pragma once
#include <memory>

namespace Tambrel {

class IRewardItem;

// A stretch of the player's stars at whose end an item is won.
struct UnlockItemProgress {
    std::shared_ptr<const IRewardItem> rewardItem;
    int startStarsCount = 0, endStarsCount = 0;
};

}  // namespace Tambrel
