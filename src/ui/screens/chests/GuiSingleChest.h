#pragma once
#include "engine/scene/Component.h"
#include "framework/contracts/Advertising.h"
#include "services/rewards/OwedPrize.h"

namespace Engine {
class Button;
class CanvasGroup;
class ParticleSystem;
}  // namespace Engine

namespace Kit {
class Safe;
}

namespace Tambrel {

class BackgroundButton;
class CancellableRewardVideoButton;
class IGameEventService;
class IRewardItem;
class NewItemUnlockPanel;
class RewardTicketsPanel;

// One big chest that opens for nothing or for a video. Once it has begun to open, its prize is given even when the
// player leaves.
class GuiSingleChest final : public Engine::Component {
public:
    static void Describe(Engine::Describer<GuiSingleChest>& type);

    // An error for a placement that offers nothing.
    void Initialize(std::shared_ptr<const IRewardItem> rewardItem,
                    const RewardedVideoPlacementSettings& placementSettings, std::string rewardedVideoPlacement,
                    Engine::Delegate<> onHideScreen);

    Engine::Delegate<> OnHideScreen;  // called once: the prize was seen, or declined

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnDestroy() override;

    void SetupBackgroundButton(RewardedVideoShowingAdsState offer);
    void OpenChest(const std::string& adPlacement);
    void HideButtons();
    void Burst();
    void PresentReward();
    void GiveChestItemReward(const std::string& adPlacement);
    void HideScreen();

    void ClaimButton_OnClick();
    void RewardedVideoButton_OnSkipButtonClick();
    void RewardedVideoButton_OnRewardedVideoButtonShow(CancellableRewardVideoButton& button, AdActionResultType result);
    void NewItemUnlockPanel_OnPrepareClose(NewItemUnlockPanel& panel);
    void RewardTicketsPanel_PrepareClose();

    // Set in the template
    Engine::Ref<Engine::CanvasGroup> buttonsRootCanvasGroup;
    Engine::Ref<Engine::Button> claimButton;
    Engine::Ref<CancellableRewardVideoButton> rewardButton;
    Engine::Ref<BackgroundButton> backgroundButton;
    Engine::Ref<Engine::SceneObject> giftOpenConfetti;
    std::vector<Engine::Ref<Engine::ParticleSystem>> chestParticleSystems;
    Engine::Ref<Kit::Safe> safe;

    IGameEventService* events = nullptr;
    std::shared_ptr<const IRewardItem> chestItem;
    WonPrize prize;  // from its opening on
    std::string placement;
    std::string openedAt;     // the placement whose video opened it; empty when it was free
    bool isAnswered = false;  // opened or declined
    Engine::Ref<NewItemUnlockPanel> newItemUnlockPanel;
    Engine::Ref<RewardTicketsPanel> rewardTicketsPanel;
    Engine::Subscription panelClosing;
};

}  // namespace Tambrel
