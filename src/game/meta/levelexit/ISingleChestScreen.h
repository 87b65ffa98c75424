#pragma once
#include <memory>

namespace Tambrel {

class IRewardItem;

// The screen that offers one chest after a level. It leads on with ILevelExitService::RunAfterChests.
class ISingleChestScreen {
public:
    virtual ~ISingleChestScreen() = default;

    virtual void Initialize(std::shared_ptr<const IRewardItem> reward) = 0;  // what is in the chest
};

}  // namespace Tambrel
