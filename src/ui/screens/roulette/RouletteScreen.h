#pragma once
#include "framework/contracts/Advertising.h"
#include "services/rewards/OwedPrize.h"
#include "ui/framework/ScreenBase.h"

namespace Engine {
class Button;
class Label;
class ParticleSystem;
}  // namespace Engine

namespace Tambrel {

class BackgroundButton;
class CancellableRewardVideoButton;
class IAudioSourceWrapper;
class IGameEventService;
class IRouletteService;
class IShopService;
class ISoundsService;
class NewItemUnlockPanel;
class RewardTicketsPanel;
class RouletteData;
class RouletteElement;
struct RouletteRewardInfo;

// The game's own; the kit's is in kit_templates/roulette/.
// The wheel of fortune: one free spin after each refresh, and one for each video.
//
// Whoever leaves while it turns gets the prize of a video's spin. A free one pays nothing then, and stays free.
class RouletteScreen final : public ScreenBase {
public:
    static void Describe(Engine::Describer<RouletteScreen>& type);

    bool IsSpinning() const { return !isIdle; }

private:
    using Rewards = std::vector<std::shared_ptr<RouletteRewardInfo>>;

    void OnWake() override;
    void OnEnable() override;
    void OnStart() override;
    void OnUpdate() override;
    void OnDisable() override;
    void OnDestroy() override;

    void SetReward(Rewards rewards);
    Rewards AvailableRewards() const;
    void RefreshVisual();
    void RefreshSpinButtons();
    void ShowTimeLeft();

    void Spin(bool isPaidFor);
    void OnWheelStopped(const RouletteRewardInfo& reward, bool wasPaidFor);
    void OnSpinEnded();
    void PresentReward(const RouletteRewardInfo& reward);

    void Roulette_OnRefreshed();
    void RewardedVideoButton_OnRewardedVideoButtonShow(CancellableRewardVideoButton& button, AdActionResultType result);
    void CloseButton_OnClick();

    // Set in the template
    Engine::Ref<Engine::Transform> rotateTransform;
    Engine::Ref<Engine::ParticleSystem> spinEffect;
    Engine::Ref<Engine::Label> timeForNextRefreshText;
    Engine::Ref<Engine::Button> closeButton, freeSpinButton;
    Engine::Ref<CancellableRewardVideoButton> rewardedVideoButton;
    Engine::Ref<BackgroundButton> backgroundButton;
    std::vector<Engine::Ref<RouletteElement>> elements;  // clockwise from the pointer

    IRouletteService* roulette = nullptr;
    IShopService* shop = nullptr;
    IGameEventService* events = nullptr;
    ISoundsService* sounds = nullptr;
    const RouletteData* data = nullptr;

    Rewards currentReward;  // no more than there are segments
    WonPrize prize;         // where the wheel is going to stop
    bool isIdle = true;
    int64_t shownSeconds = -1;
    Engine::Ref<RouletteElement> lastWinElement;
    Engine::Ref<IAudioSourceWrapper> spinSound;
    Engine::Ref<NewItemUnlockPanel> newItemUnlockPanel;
    Engine::Ref<RewardTicketsPanel> rewardTicketsPanel;
};

}  // namespace Tambrel
