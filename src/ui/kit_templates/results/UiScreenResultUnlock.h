#pragma once
#include "engine/maths/Curve.h"
#include "engine/tweens/Tween.h"
#include "framework/contracts/Advertising.h"
#include "ui/kit/sounds/SoundSettings.h"
#include "ui/kit_templates/results/ResultUnlockSettings.h"
#include "ui/kit_templates/widgets/ListeningItem.h"

namespace Engine {
class Image;
class Label;
class ParticleSystem;
}  // namespace Engine

namespace Kit {

class CoinsFlightController;
class CompositeRewardedVideoButton;
class MoneyWidget;

// "ResultUnlock": a level's stars appear, and then come two parts, in the order that the settings choose. In one the
// player collects the level's coins, in the other the stars fill up the next reward. A video makes more of either.
//
// Stars count when they land. Those that are still in the air when the screen is left land at once.
class UiScreenResultUnlock : public ListeningScreen {
public:
    using StarsRewardType = Kit::StarsRewardType;
    using RewardImageSettings = Kit::RewardImageSettings;

    struct LevelCompleteStar {
        static void Describe(Engine::Describer<LevelCompleteStar>& type);

        Engine::Ref<Engine::Image> back, icon;
        Engine::Ref<Engine::ParticleSystem> particle;
    };

    static void Describe(Engine::Describer<UiScreenResultUnlock>& type);

    static constexpr const char* StarsRewardName = "stars";
    static constexpr const char* CoinsRewardName = "coins";
    static constexpr int StarsRewardCount = 3;  // for a video

    // An error without IResultUnlockSettings, and with more stars than the template has.
    void Initialize(std::shared_ptr<IScreenSettings> settings,
                    std::shared_ptr<IScreenStateEvents> stateEvents) override;
    virtual void Hide();  // through its manager; a reward that was just reached is presented first

protected:
    using AdsState = Tambrel::RewardedVideoShowingAdsState;
    using AdResult = Tambrel::AdActionResultType;

    void OnEnable() override;
    void OnHide() override;

    virtual void StarsProgress();  // copies of the stars fly into the reward
    virtual void SetStars();       // the stars appear
    virtual void UpdateProgress(int starIndex);
    virtual void FillRewardProgress(int starsCount);
    virtual void GiveRewardToUser();
    virtual void SwitchScreenComponents(bool isStarsPart);
    virtual void SetRewardImage(std::shared_ptr<Engine::Picture> rewardSprite,
                                std::shared_ptr<Engine::Picture> rewardBackSprite);
    virtual void StartBonusStarsAnimation();
    virtual void SwitchStarsToCoins();
    virtual void SwitchCoinsToStars();
    virtual void SetStarsRewardAvailability();
    virtual void SendAnalyticsEvent(AdsState, AdResult, float /*reward*/, const std::string& /*rewardName*/,
                                    const std::string& /*placement*/) {}

    virtual void CoinsRewardedButton_OnRewardButtonClick(AdsState state, AdResult result, float reward);
    virtual void StarsRewardedButton_OnRewardButtonClick(AdsState state, AdResult result, float reward);
    virtual void CoinsRewardedButton_OnSkipButtonClick();
    virtual void BuilderButton_OnClick() { Hide(); }
    virtual void StarsRewardedButton_OnSkipButtonClick();
    virtual void MoneyWidget_OnFlightEnd();

    std::shared_ptr<IResultUnlockSettings> customSettings;

private:
    void TakeSettings();
    void ShowButtonValues() const;
    void ShowProgress() const;
    void ClearStars() const;
    void PresentReward();
    void GoToNextReward();
    void LeaveStarsPart();
    void CrossFade(Engine::CanvasGroup& from, Engine::CanvasGroup& to);
    void After(float seconds, std::function<void()> call);
    Engine::Sequence NewStarsSequence() const;
    float StarTime(int starIndex) const;  // when it begins to move
    void LandStars();

    // Set in the template
    Engine::Ref<Engine::SceneObject> starsRoot;
    std::vector<LevelCompleteStar> stars;
    Engine::Curve starsScaleCurve = Engine::Curve::Linear(0, 0, 1, 1);
    float starsAnimationDuration = 0.3f, starsAnimationTimeOffset = 0.1f;
    Engine::Ref<CoinsFlightController> starsFlightController;

    Engine::Ref<CompositeRewardedVideoButton> coinsRewardedButton, starsRewardedButton;
    Engine::Ref<Engine::SceneObject> coinsRewardedButtonObject, starsRewardedButtonObject;
    Engine::Ref<Engine::CanvasGroup> coinsRewardButtonGroup, starsRewardButtonGroup;
    float buttonShowHideDelay = 0.2f;
    Engine::Ref<Engine::Label> moneyRewardMultiplierLabel;
    Engine::Ref<Engine::Button> starsContinueButton, builderButton;
    Engine::Ref<Engine::Button> coinsContinueButton;  // for a derived screen
    bool showValuesOnButtons = false;                 // "+100" instead of "x3"
    Engine::Ref<Engine::Label> starsRewardedCount, starsFreeCount, coinsFreeCount;

    Engine::Ref<Engine::SceneObject> starsRewardRoot;
    Engine::Ref<Engine::Transform> shapeImageTransform;  // pulses with each star
    Engine::Ref<Engine::Image> rewardImage, rewardBackImage;
    Engine::Ref<Engine::Label> starsCountLabel;
    Engine::Curve receiveCurve = Engine::Curve::Linear(0, 0, 1, 1);
    float receiveScale = 1.15f, receiveDuration = 0.6f;
    std::shared_ptr<Engine::Picture> hammerFrontImage, hammerBackImage;  // the builder's reward

    std::vector<Engine::Ref<Engine::ParticleSystem>> startParticles;
    Engine::Ref<Engine::ParticleSystem> rewardParticle;
    std::vector<SoundSettings> starSounds;
    SoundSettings fireworks, confettiDropSound;

    Engine::Ref<MoneyWidget> moneyWidget;
    Engine::Ref<Engine::SceneObject> moneyRewardComponent;
    Engine::Ref<Engine::Label> moneyRewardLabel;

    float starsAppearanceDelay = 1.5f, unlockPopupDelay = 1, screenHideDelay = 1, screenSwitchDelay = 1;
    std::shared_ptr<Engine::Picture> errorSpriteBack, errorSpriteFront;  // for a reward without a picture

    // Of this showing
    RewardImageSettings rewardImageSettings;
    int starsReward = 0, starsToUnlock = 0, currentStarsCount = 0;
    int coinsReward = 0, coinsRewardMultiplier = 0;
    bool isStarsRewardActive = false;  // more stars would be of use
    bool canSwitchStars = true;        // not from the moment when a reward is reached until its popup closes
    bool wasStarsGot = false;          // the offer of more stars was taken or declined
    bool firstShowStarsReward = false;
    StarsRewardType starsRewardType = StarsRewardType::Builder;
};

}  // namespace Kit
