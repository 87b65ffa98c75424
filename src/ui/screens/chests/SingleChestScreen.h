#pragma once
#include "ui/framework/ScreenBase.h"

#include <memory>

namespace Tambrel {

class GuiSingleChest;
class ILevelExitService;
class IRewardItem;

// Offers one chest after a level, to players who haven't enough keys for nine.
class SingleChestScreen final : public ScreenBase {
public:
    static void Describe(Engine::Describer<SingleChestScreen>& type);

    void Initialize(std::shared_ptr<const IRewardItem> rewardItem);  // what is in the chest

private:
    void OnWake() override;

    Engine::Ref<GuiSingleChest> guiSingleChest;  // set in the template
    ILevelExitService* levelExit = nullptr;
};

}  // namespace Tambrel
