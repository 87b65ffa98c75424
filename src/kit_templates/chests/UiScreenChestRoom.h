#pragma once
#include "framework/contracts/Advertising.h"
#include "kit/sounds/SoundSettings.h"
#include "kit_templates/chests/ChestRoomSettings.h"
#include "kit_templates/prizes/PrizeScreen.h"

namespace Engine {
class Button;
class Image;
class ParticleSystem;
}  // namespace Engine

namespace Kit {

class ChestItem;
class KeysPanel;
class MoneyWidget;
class RewardedVideoAdvertisingButton;

// Nine chests, a key for each. The order of the prizes is fixed beforehand, whichever chests are picked. When the keys
// are gone, a video gives three more, or an interstitial opens one chest.
class UiScreenChestRoom : public PrizeScreen {
public:
    static void Describe(Engine::Describer<UiScreenChestRoom>& type);

    static constexpr int MaxKeysValue = 3;  // what a video gives

    // With IChestRoomSettings. It closes at once when they can't fill nine chests.
    void Initialize(std::shared_ptr<IScreenSettings> newSettings,
                    std::shared_ptr<IScreenStateEvents> stateEvents) override;

protected:
    void OnEnable() override;
    void OnDisable() override;
    void HandOverPrizes() override { ClaimPrizes(openedChests); }

    virtual void TryToShowInterstitialForKeys(int chestIndex);
    virtual void UpdatePanels();
    virtual void OpenChest(int chestIndex);
    virtual void NoThanksButtonAppearance();
    virtual void HideScreen();
    virtual void SendAnalyticsEvent() {}  // a video was watched for keys
    virtual void RewardVideoButton_OnSkipButtonClick();
    virtual void RewardVideoButton_OnRewardedVideoButtonShow(Tambrel::AdActionResultType result);

private:
    bool CheckPrizes() const;  // whether they will do at all
    void CreateChests();
    void DestroyChests();
    void ArrangePrizes();
    void ShowChests();
    void UpdateKeysPanel(int keys);
    void ClaimPrizes(int upToCount);
    bool IsAnyChestOpening() const;

    void Chest_OnClick(int chestIndex);
    void Chest_OnOpened(int prizeIndex);
    void GetButton_OnClick();

    // Set in the template
    Engine::Ref<Engine::CanvasGroup> noThanksGroup;
    Engine::Ref<RewardedVideoAdvertisingButton> rewardVideoAdvertisingButton;
    Engine::Ref<Engine::SceneObject> buttonsRoot, rewardPanel;
    Engine::Ref<Engine::Image> rewardIcon, bestPrizeIcon;  // the best prize when it is won, and before
    Engine::Ref<KeysPanel> keysPanel;
    Engine::Ref<Engine::Button> getButton;
    Engine::Ref<Engine::ParticleSystem> bestPrizeParticles;
    Engine::Ref<ChestItem> chestItem;
    Engine::Ref<Engine::Transform> chestTransform;
    Engine::Ref<MoneyWidget> moneyWidget;
    bool isBestPrizeIconResizeNeeded = false;
    float screenAutomaticHideDuration = 1, chestsAppearanceOffset = 0.1f;
    float noThanksDelay = 1, noThanksFadeDuration = 0.3f;
    SoundSettings openChestSoundSettings, keysShowSoundSettings;

    std::shared_ptr<IChestRoomSettings> settings;
    std::vector<Engine::Ref<ChestItem>> chests;
    std::vector<ChestPrize> chestScreenItems;  // in the order that they come out
    int openedChests = 0, claimedChests = 0;
    bool inInterstitialProgress = false, alreadyClosing = false;
    Engine::Subscriptions clicks;  // of the chests and the reward panel
};

}  // namespace Kit
