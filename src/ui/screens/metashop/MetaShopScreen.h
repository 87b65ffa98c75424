#pragma once
#include "game/prizes/MetaShopRewardsFactory.h"
#include "ui/framework/ScreenBase.h"

namespace Engine {
class Button;
class CanvasGroup;
}  // namespace Engine

namespace Tambrel {

class IGameEventService;
class ILevelExitService;
class MetaShopAssetService;
class MetaShopRewardSlot;
class MetaShopView;
class NewItemUnlockPanel;
class RewardTicketsPanel;

// A stall between two levels, with a few offers for tickets or a video. When none is left to be had, a button to go on
// takes their place.
class MetaShopScreen final : public ScreenBase {
public:
    static void Describe(Engine::Describer<MetaShopScreen>& type);

    void Initialize();  // draws the offers and sets up the stall

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDestroy() override;

    void RewardSlot_OnOpen(MetaShopRewardSlot& slot);
    void ReactOnUnlock();
    void ButtonClose_OnClick();
    void DisposeNewItemUnlockPanel();
    void DisposeRewardTicketsPanel();

    // Set in the template
    Engine::Ref<Engine::Button> buttonClose, continueButton;
    std::vector<Engine::Ref<MetaShopRewardSlot>> slots;
    Engine::Ref<Engine::CanvasGroup> slotsCanvasGroup, continueCanvasGroup;

    ILevelExitService* levelExitService = nullptr;
    const MetaShopAssetService* metaShopAssetService = nullptr;
    IGameEventService* gameEventService = nullptr;
    std::optional<MetaShopRewardsFactory> rewardsFactory;
    Engine::Ref<MetaShopView> shopView;
    Engine::Ref<NewItemUnlockPanel> newItemUnlockPanel;
    Engine::Ref<RewardTicketsPanel> rewardTicketsPanel;
    Engine::Subscription itemPanelClosing, ticketsPanelClosing;
    bool hasLeft = false;
};

}  // namespace Tambrel
