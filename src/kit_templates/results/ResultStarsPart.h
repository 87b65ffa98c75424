#pragma once
#include "engine/core/Event.h"
#include "engine/maths/Curve.h"
#include "engine/scene/Component.h"
#include "engine/tweens/Tween.h"
#include "kit/sounds/SoundSettings.h"
#include "kit_templates/results/ResultUnlockSettings.h"

namespace Engine {
class Button;
class Image;
class Label;
class ParticleSystem;
}  // namespace Engine

namespace Kit {

class CompositeRewardedVideoButton;

// The part of a result screen in which stars fill up a reward. When it is full it is unlocked with a popup, or is the
// builder's to give. How the stars get here is the screen's affair.
class ResultStarsPart : public Engine::Component {
public:
    static void Describe(Engine::Describer<ResultStarsPart>& type);

    static constexpr int StarsRewardCount = 3;  // for a video

    void Initialize(std::shared_ptr<IResultUnlockSettings> newSettings, bool showsValues);
    void SetShown(bool isShown);
    void ShowButtons() const;  // those that lead on from here

    bool HasReward() const { return starsRewardType != StarsRewardType::None && starsToUnlock > 0; }
    bool IsStarsRewardActive() const { return isStarsRewardActive; }  // more stars would be of use
    Engine::Vector3 RewardPosition() const;

    CompositeRewardedVideoButton& Offer() const { return *starsRewardedButton; }
    const Engine::Ref<Engine::Button>& ContinueButton() const { return starsContinueButton; }
    const Engine::Ref<Engine::Button>& BuilderButton() const { return builderButton; }
    void TakeOffer();
    void DeclineOffer() { wasStarsGot = true; }
    bool WasStarsGot() const { return wasStarsGot; }  // the offer was taken or declined

    virtual void FillRewardProgress(int starsCount);  // they have landed

    // From the moment when a reward is full until its popup has closed.
    bool IsUnlocking() const { return isUnlocking; }
    Engine::Event<> Unlocked;
    void FinishUnlocking();  // without the popup: the screen goes

protected:
    virtual void SetStarsRewardAvailability();
    virtual void SetRewardImage(std::shared_ptr<Engine::Picture> rewardSprite,
                                std::shared_ptr<Engine::Picture> rewardBackSprite);
    virtual void GiveRewardToUser();

private:
    void ShowProgress() const;
    void PayForReward();
    void PresentReward();
    void Popup_OnHide();
    void GoToNextReward();

    // Set in the template
    Engine::Ref<CompositeRewardedVideoButton> starsRewardedButton;
    Engine::Ref<Engine::SceneObject> starsRewardedButtonObject;
    Engine::Ref<Engine::Button> starsContinueButton, builderButton;
    Engine::Ref<Engine::Label> starsRewardedCount, starsFreeCount;

    Engine::Ref<Engine::SceneObject> starsRewardRoot;
    Engine::Ref<Engine::Transform> shapeImageTransform;  // pulses with each star
    Engine::Ref<Engine::Image> rewardImage, rewardBackImage;
    Engine::Ref<Engine::Label> starsCountLabel;
    Engine::Curve receiveCurve = Engine::Curve::Linear(0, 0, 1, 1);
    float receiveScale = 1.15f, receiveDuration = 0.6f;
    std::shared_ptr<Engine::Picture> hammerFrontImage, hammerBackImage;  // the builder's reward
    std::shared_ptr<Engine::Picture> errorSpriteBack, errorSpriteFront;  // for a reward without a picture

    Engine::Ref<Engine::ParticleSystem> rewardParticle;
    SoundSettings confettiDropSound;
    float unlockPopupDelay = 1;

    // Of this showing
    std::shared_ptr<IResultUnlockSettings> settings;
    StarsRewardType starsRewardType = StarsRewardType::Builder;
    int currentStarsCount = 0, starsToUnlock = 0;
    int starsWithThisLevel = 0;  // when all of them have landed
    bool isStarsRewardActive = false, wasStarsGot = false, isUnlocking = false;
    Engine::Tween popupDelay;
};

}  // namespace Kit
