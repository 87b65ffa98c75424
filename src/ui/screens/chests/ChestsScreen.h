#pragma once
#include "framework/contracts/Advertising.h"
#include "services/rewards/OwedPrize.h"
#include "ui/framework/ScreenBase.h"

#include <array>

namespace Engine {
class Image;
}

namespace Tambrel {

class AutomaticMoneyCounter;
class CancellableRewardVideoButton;
class ChestItem;
class IChestsService;
class ICurrencyService;
class IGameEventService;
class ILevelExitService;
class IRewardItem;
class KeysPanel;
class NewItemUnlockPanel;
class RewardTicketsPanel;

// Nine chests, one for each key; a video earns three more keys. The prizes come in an order that is fixed when the
// screen opens, whichever chests the player picks.
//
// A key is never spent for nothing: what is still inside an opening chest is given when the player leaves.
class ChestsScreen final : public ScreenBase {
public:
    static void Describe(Engine::Describer<ChestsScreen>& type);

private:
    using OnClaimed = Engine::Delegate<const IRewardItem&, const std::string&>;  // with the ad placement

    static constexpr int chestsCount = 9, keysForAVideo = 3;

    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnDestroy() override;

    void Initialize(OnClaimed onClaimed);
    void ChoosePrizes();
    void ShowChests();
    void UpdatePanels();
    void UpdateKeysPanel(bool hasKeys);
    void OpenChest(int chestIndex, const std::string& adPlacement);
    void ClaimPrizes(int upToCount);
    void TryToShowRewardVideoForKeys(int chestIndex);
    void OpenChestAfterVideo(int chestIndex);
    void ShowBestPrizePanel(const IRewardItem& item);
    void CloseRewardPanel();
    void HideScreen();

    void Chest_OnClick(int chestIndex);
    void ChestItem_OnClaimed(const IRewardItem& item, const std::string& adPlacement);
    void NewItemUnlockPanel_OnPrepareClose(NewItemUnlockPanel& panel);
    void RewardTicketsPanel_PrepareClose();
    void RewardVideoButton_OnSkipButtonClick();
    void RewardVideoButton_OnRewardedVideoButtonShow(CancellableRewardVideoButton& button, AdActionResultType result);

    // Set in the template
    Engine::Ref<CancellableRewardVideoButton> rewardVideoButton;
    Engine::Ref<Engine::SceneObject> askPanel;
    Engine::Ref<Engine::Image> bestPrizeIcon;
    Engine::Ref<Engine::SceneObject> bestPrizeChestsCheckMarkRoot;
    Engine::Ref<KeysPanel> keysPanel;
    Engine::Ref<ChestItem> chestItem;  // to be copied
    Engine::Ref<Engine::Transform> chestTransform;
    Engine::Ref<AutomaticMoneyCounter> ticketsCounter;
    float chestsAppearanceOffset = 0.1f;  // seconds from one to the next

    ICurrencyService* currency = nullptr;
    IChestsService* chestsService = nullptr;
    IGameEventService* events = nullptr;
    ILevelExitService* levelExit = nullptr;

    std::vector<Engine::Ref<ChestItem>> chests;
    std::vector<std::shared_ptr<const IRewardItem>> chestScreenRewardItems;  // in the order of opening
    std::vector<std::string> adPlacements;                                   // of those that are opened
    std::array<WonPrize, chestsCount> wonPrizes;                             // the same
    std::shared_ptr<const IRewardItem> bestPrize;
    OnClaimed onClaimedCallback;
    int openedChests = 0;
    bool inRewardVideoProgress = false, alreadyClosing = false, hasLeft = false;
    Engine::Ref<NewItemUnlockPanel> newItemUnlockPanel;
    Engine::Ref<RewardTicketsPanel> rewardTicketsPanel;
    Engine::Subscription panelClosing;
};

}  // namespace Tambrel
