#pragma once
#include "framework/contracts/Advertising.h"
#include "kit/sounds/SoundSettings.h"
#include "kit_templates/power_meter/PowerMeterSettings.h"
#include "kit_templates/prizes/PrizeScreen.h"

#include <optional>

namespace Engine {
class Button;
}

namespace Kit {

class MoneyWidget;
class PowerMeterController;
class PowerMeterService;
class RewardedVideoAdvertisingButton;

// The kit's; the game's own is in ui/screens/powermeter/.
// Three hits at a strength machine, each for a better reward. The first is free, and the others cost a video.
class PowerMeterScreen : public PrizeScreen {
public:
    static void Describe(Engine::Describer<PowerMeterScreen>& type);

    // With IPowerMeterSettings.
    void Initialize(std::shared_ptr<IScreenSettings> newSettings,
                    std::shared_ptr<IScreenStateEvents> stateEvents) override;

protected:
    void OnEnable() override;
    void OnDisable() override;
    void HandOverPrizes() override;

    virtual void UpdateUi(int hits);
    virtual void ShowButtons(int hits);
    virtual void HideButtons();
    virtual void Hide();
    virtual void PlayHitSound(int hit);  // the first is 0
    virtual void SuperHitRewardedButton_OnSkipButtonClick() { Hide(); }
    virtual void MegaHitRewardedButton_OnSkipButtonClick() { Hide(); }
    virtual void CloseButton_OnClick() { Hide(); }
    virtual void FreeHitButton_OnClick() { Hit(); }
    virtual void SuperHitRewardedButton_OnRewardedVideoButtonShow(Tambrel::AdActionResultType result);
    virtual void MegaHitRewardedButton_OnRewardedVideoButtonShow(Tambrel::AdActionResultType result);
    virtual void PowerMeter_OnHitStart(int) { HideButtons(); }
    virtual void PowerMeter_OnHitFinish(int hits);
    virtual void RewardTicketsPanel_OnPrepareClose();

private:
    void Hit();
    void HitForVideo(Tambrel::AdActionResultType result);

    // Set in the template
    Engine::Ref<MoneyWidget> moneyCounter;
    Engine::Ref<Engine::Button> closeButton, freeHitButton;
    Engine::Ref<RewardedVideoAdvertisingButton> superHitRewardedButton, megaHitRewardedButton;
    Engine::Ref<PowerMeterController> powerMeterController;
    std::vector<SoundSettings> hitSoundSettings;  // one for each hit

    std::shared_ptr<IPowerMeterSettings> settings;
    std::shared_ptr<PowerMeterService> powerMeterService;
    std::optional<PowerMeterReward> owedReward;  // paid for, or won, and the game doesn't know yet
    Engine::Subscription hitStarted, hitFinished;
};

}  // namespace Kit
