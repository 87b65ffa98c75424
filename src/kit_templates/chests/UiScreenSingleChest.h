#pragma once
#include "engine/maths/Curve.h"
#include "framework/contracts/Advertising.h"
#include "kit/sounds/SoundSettings.h"
#include "kit_templates/chests/SingleChestSettings.h"
#include "kit_templates/prizes/PrizeScreen.h"

namespace Engine {
class Button;
class Image;
class Label;
class ParticleSystem;
}  // namespace Engine

namespace Kit {

class DynamicElementsSequence;
class RewardedVideoButton;
class Safe;

// One gift in a chest that a video opens. Claiming the gift or declining the video closes the screen.
class UiScreenSingleChest : public PrizeScreen {
public:
    static void Describe(Engine::Describer<UiScreenSingleChest>& type);

    enum class State { None = 0, Gifts = 1, AdsClaim = 2, Claim = 3 };
    static constexpr const char* GiftClaimText = "NEW {0}!";

    // With ISingleChestSettings.
    void Initialize(std::shared_ptr<IScreenSettings> newSettings,
                    std::shared_ptr<IScreenStateEvents> stateEvents) override;

protected:
    void OnEnable() override;
    void OnDisable() override;
    void HandOverPrizes() override;

    virtual void SetState(State state);
    virtual void HideScreen();
    virtual void SendAnalyticsEvent(Tambrel::RewardedVideoShowingAdsState) {}  // the chest opens, and for what
    virtual void ClaimButton_OnClick();
    virtual void RewardedVideoButton_OnSkipButtonClick();
    virtual void RewardedVideoButton_OnRewardedVideoButtonShow(Tambrel::RewardedVideoShowingAdsState buttonState,
                                                               Tambrel::AdActionResultType resultType, float reward);

private:
    void Reveal();

    // Set in the template
    Engine::Ref<RewardedVideoButton> rewardButton;
    Engine::Ref<Engine::Label> headerGiftText;
    Engine::Ref<Engine::SceneObject> giftClaimPanel, giftOpenConfetti, rewardPanel;
    Engine::Ref<Engine::Button> claimButton;
    Engine::Ref<Engine::Image> giftImage, rewardIcon;  // the gift before the chest opens, and after
    std::vector<Engine::Ref<Engine::ParticleSystem>> chestParticleSystems;
    Engine::Ref<Engine::ParticleSystem> shineSystem;
    Engine::Ref<DynamicElementsSequence> iconIdleAnimation;
    Engine::Ref<Safe> safe;
    float shineScaleDelay = 0;
    Engine::Curve iconJumpCurve;
    float iconFirstJumpOffset = 100, iconSecondJumpOffset = 50;
    float iconFirstJumpDuration = 0.4f, iconSecondJumpDuration = 0.4f;
    float iconJumpDelay = 0.1f, iconScaleDuration = 0.1f;
    SoundSettings openChestSoundSettings;

    std::shared_ptr<ISingleChestSettings> settings;
    Engine::Vector3 iconPlace{0};  // where its jumps begin
    bool isOpened = false, isReceived = false;
};

}  // namespace Kit
