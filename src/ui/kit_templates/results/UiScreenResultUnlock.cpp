/*
 * Runs a result screen in two parts, stars that fill a shape towards a reward and coins to
 * collect, in the order that FirstShowStarsReward gives. Initialize takes the settings and
 * schedules SetStars; after that, buttons, tween callbacks and the reward's popup move the screen
 * on. Stars are counted in FillRewardProgress, which tells the settings and starts the reward when
 * the target is met. Tweens tagged with starsRoot or starsFlightController carry stars and are
 * completed before the screen leaves, while those tagged with the screen are dropped.
 * canSwitchStars bars the way out while a reward is given.
 */
#include "ui/kit_templates/results/UiScreenResultUnlock.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/drawing/ParticleSystem.h"
#include "engine/text/Label.h"
#include "engine/tweens/Tweens.h"
#include "ui/kit/IUiManager.h"
#include "ui/kit/items/SettingsAs.h"
#include "ui/kit_templates/builder/BuilderService.h"
#include "ui/kit_templates/results/UiPopupUnlock.h"
#include "ui/kit_templates/widgets/CoinsFlightController.h"
#include "ui/kit_templates/widgets/CompositeRewardedVideoButton.h"
#include "ui/kit_templates/widgets/MoneyWidget.h"
#include "ui/kit_templates/widgets/RewardedVideoPlacements.h"

using namespace Engine;

namespace Kit {
namespace {

// Stopping first makes an effect that is still running start over.
void PlayAnew(ParticleSystem& effect) {
    effect.Stop();
    effect.Play();
}

}  // namespace

void UiScreenResultUnlock::LevelCompleteStar::Describe(Describer<LevelCompleteStar>& type) {
    type.Field("back", &LevelCompleteStar::back).Field("icon", &LevelCompleteStar::icon);
    type.Field("particle", &LevelCompleteStar::particle);
}

void UiScreenResultUnlock::Describe(Describer<UiScreenResultUnlock>& type) {
    type.Base<UiScreen>();
    type.Field("starsRoot", &UiScreenResultUnlock::starsRoot);
    type.Field("stars", &UiScreenResultUnlock::stars);
    type.Field("starsScaleCurve", &UiScreenResultUnlock::starsScaleCurve);
    type.Field("starsAnimationDuration", &UiScreenResultUnlock::starsAnimationDuration);
    type.Field("starsAnimationTimeOffset", &UiScreenResultUnlock::starsAnimationTimeOffset);
    type.Field("starsFlightController", &UiScreenResultUnlock::starsFlightController);
    type.Field("coinsRewardedButton", &UiScreenResultUnlock::coinsRewardedButton);
    type.Field("starsRewardedButton", &UiScreenResultUnlock::starsRewardedButton);
    type.Field("coinsRewardedButtonObject", &UiScreenResultUnlock::coinsRewardedButtonObject);
    type.Field("starsRewardedButtonObject", &UiScreenResultUnlock::starsRewardedButtonObject);
    type.Field("coinsRewardButtonGroup", &UiScreenResultUnlock::coinsRewardButtonGroup);
    type.Field("starsRewardButtonGroup", &UiScreenResultUnlock::starsRewardButtonGroup);
    type.Field("buttonShowHideDelay", &UiScreenResultUnlock::buttonShowHideDelay);
    type.Field("moneyRewardMultiplierLabel", &UiScreenResultUnlock::moneyRewardMultiplierLabel);
    type.Field("starsContinueButton", &UiScreenResultUnlock::starsContinueButton);
    type.Field("coinsContinueButton", &UiScreenResultUnlock::coinsContinueButton);
    type.Field("builderButton", &UiScreenResultUnlock::builderButton);
    type.Field("showValuesOnButtons", &UiScreenResultUnlock::showValuesOnButtons);
    type.Field("starsRewardedCount", &UiScreenResultUnlock::starsRewardedCount);
    type.Field("starsFreeCount", &UiScreenResultUnlock::starsFreeCount);
    type.Field("coinsFreeCount", &UiScreenResultUnlock::coinsFreeCount);
    type.Field("starsRewardRoot", &UiScreenResultUnlock::starsRewardRoot);
    type.Field("shapeImageTransform", &UiScreenResultUnlock::shapeImageTransform);
    type.Field("rewardImage", &UiScreenResultUnlock::rewardImage);
    type.Field("rewardBackImage", &UiScreenResultUnlock::rewardBackImage);
    type.Field("starsCountLabel", &UiScreenResultUnlock::starsCountLabel);
    type.Field("receiveCurve", &UiScreenResultUnlock::receiveCurve);
    type.Field("receiveScale", &UiScreenResultUnlock::receiveScale);
    type.Field("receiveDuration", &UiScreenResultUnlock::receiveDuration);
    type.Field("hammerFrontImage", &UiScreenResultUnlock::hammerFrontImage);
    type.Field("hammerBackImage", &UiScreenResultUnlock::hammerBackImage);
    type.Field("startParticles", &UiScreenResultUnlock::startParticles);
    type.Field("rewardParticle", &UiScreenResultUnlock::rewardParticle);
    type.Field("starSounds", &UiScreenResultUnlock::starSounds);
    type.Field("fireworks", &UiScreenResultUnlock::fireworks);
    type.Field("confettiDropSound", &UiScreenResultUnlock::confettiDropSound);
    type.Field("moneyWidget", &UiScreenResultUnlock::moneyWidget);
    type.Field("moneyRewardComponent", &UiScreenResultUnlock::moneyRewardComponent);
    type.Field("moneyRewardLabel", &UiScreenResultUnlock::moneyRewardLabel);
    type.Field("starsAppearanceDelay", &UiScreenResultUnlock::starsAppearanceDelay);
    type.Field("unlockPopupDelay", &UiScreenResultUnlock::unlockPopupDelay);
    type.Field("screenHideDelay", &UiScreenResultUnlock::screenHideDelay);
    type.Field("screenSwitchDelay", &UiScreenResultUnlock::screenSwitchDelay);
    type.Field("errorSpriteBack", &UiScreenResultUnlock::errorSpriteBack);
    type.Field("errorSpriteFront", &UiScreenResultUnlock::errorSpriteFront);
}
ENGINE_REGISTER(UiScreenResultUnlock);

void UiScreenResultUnlock::OnEnable() {
    using Self = UiScreenResultUnlock;
    subscriptions.Add(coinsRewardedButton->OnSkipButtonClick, {this, &Self::CoinsRewardedButton_OnSkipButtonClick});
    subscriptions.Add(starsRewardedButton->OnSkipButtonClick, {this, &Self::StarsRewardedButton_OnSkipButtonClick});
    subscriptions.Add(coinsRewardedButton->OnRewardedVideoButtonShow,
                      {this, &Self::CoinsRewardedButton_OnRewardButtonClick});
    subscriptions.Add(starsRewardedButton->OnRewardedVideoButtonShow,
                      {this, &Self::StarsRewardedButton_OnRewardButtonClick});
    subscriptions.Add(moneyWidget->OnFlightEnd, {this, &Self::MoneyWidget_OnFlightEnd});
    // The continue button leads on in the same way as skipping the ad, so both end in
    // LeaveStarsPart.
    OnClick(starsContinueButton, {this, &Self::StarsRewardedButton_OnSkipButtonClick});
    OnClick(builderButton, {this, &Self::BuilderButton_OnClick});
}

void UiScreenResultUnlock::Initialize(std::shared_ptr<IScreenSettings> settings,
                                      std::shared_ptr<IScreenStateEvents> stateEvents) {
    UiScreen::Initialize(settings, std::move(stateEvents));
    customSettings = RequiredSettings<IResultUnlockSettings>(settings);
    TakeSettings();
    // SetStars and StarsProgress index stars by every number below starsReward, so a larger reward
    // has to stop here: with three stars in the template, 3 passes and 4 throws.
    if (starsReward > std::ssize(stars)) throw ArgumentOutOfRange("StarsReward");
    Owner().SetActive(true);  // it may come from the pool, where no effect plays

    // What can't be seen can't be tapped: coins that were taken before the stars appear would be offered again.
    for (const Ref<CanvasGroup>& group : {coinsRewardButtonGroup, starsRewardButtonGroup}) {
        group->alpha = 0;
        group->catchesTouches = false;
    }
    builderButton->Owner().SetActive(false);
    starsRewardedButton->SetInteractable(false);
    moneyWidget->Initialize(customSettings->GetCurrency());
    coinsRewardedButton->Initialize(RewardedVideoPlacements::ResultCoins);
    starsRewardedButton->Initialize(RewardedVideoPlacements::ResultStars);
    SetStarsRewardAvailability();

    if (!firstShowStarsReward) {
        moneyRewardLabel->SetText(std::to_string(coinsReward));
        // The builder's target is the next item's price in place of the shape's star count. With
        // nothing left to build it is -1, and the stars part is then skipped once the coins are
        // taken.
        if (starsRewardType == StarsRewardType::Builder && customSettings->FillBuilderRewardSettings()) {
            rewardImageSettings = {hammerFrontImage, hammerBackImage};
            starsToUnlock = Builder::BuilderService::RequiredService().UnlockService().GetNextUnlockPrice();
        }
    }
    ShowButtonValues();
    ShowProgress();
    SetRewardImage(rewardImageSettings.rewardImage, rewardImageSettings.rewardBackImage);
    // Neither the early Hide nor StarsProgress can happen in this call, since the part shown first
    // is never the second one.
    SwitchScreenComponents(firstShowStarsReward);

    ClearStars();
    for (const Ref<ParticleSystem>& effect : startParticles) {
        effect->Clear();
        effect->Play();
        confettiDropSound.Play();
    }
    After(starsAppearanceDelay, [this] { SetStars(); });
}

// A pooled screen can be shown again, so the flags and figures start afresh here. From now on
// currentStarsCount is the screen's own tally, and changes to it are told to the settings through
// OnGetStars.
void UiScreenResultUnlock::TakeSettings() {
    canSwitchStars = true;
    wasStarsGot = false;
    starsReward = customSettings->StarsReward();
    coinsReward = customSettings->CoinsReward();
    currentStarsCount = customSettings->CurrentStarsCount();
    coinsRewardMultiplier = customSettings->CoinsRewardMultiplier();
    starsToUnlock = customSettings->CurrentShapeStarsCount();
    rewardImageSettings = customSettings->RewardImageSettings();
    firstShowStarsReward = customSettings->FirstShowStarsReward();
    starsRewardType = customSettings->StarsRewardType();
}

void UiScreenResultUnlock::Hide() {
    // Delayed calls lead here as well as buttons, so a call that comes when this is not the active
    // screen does nothing.
    if (UiManager().ScreenManager().ActiveItem() != this) return;
    LandStars();
    if (!canSwitchStars) return;       // the reward's popup comes back here
    const auto held = customSettings;  // the flow may show this screen again at once
    UiManager().ScreenManager().HideCurrent();
    held->OnHide();
}

void UiScreenResultUnlock::OnHide() {
    LandStars();  // before the flow goes on, and asks how many there are
    // Stops the delayed calls and fades without completing them, so that none acts on a screen
    // that has gone.
    Tweens::Kill(this);
    UiScreen::OnHide();
}

// What is shown

void UiScreenResultUnlock::SetStarsRewardAvailability() {
    // The ad for more stars is offered only with a target, and only if the level's stars fall
    // short of it or another shape follows. At 5 of 10 with 3 won, 8 is short and it is offered;
    // at 8 with 3 won, 11 is enough, so the next shape decides.
    isStarsRewardActive = starsToUnlock > 0 && (currentStarsCount + starsReward < starsToUnlock ||
                                                customSettings->NextShapeStarsCount() > 0);
    starsRewardRoot->SetActive(isStarsRewardActive);
    starsRewardedButtonObject->SetActive(isStarsRewardActive);
    starsContinueButton->Owner().SetActive(!isStarsRewardActive);
}

void UiScreenResultUnlock::ShowButtonValues() const {
    // The multiplied total includes the coins already won, so the button names only the extra: 50
    // coins with a multiplier of 3 show "+100", or "x3" when values are off.
    if (!showValuesOnButtons) return moneyRewardMultiplierLabel->SetText("x" + std::to_string(coinsRewardMultiplier));
    const std::string moreCoins = "+" + std::to_string(coinsReward * (coinsRewardMultiplier - 1));
    const std::string moreStars = "+" + std::to_string(StarsRewardCount);
    moneyRewardMultiplierLabel->SetText(moreCoins);
    coinsFreeCount->SetText(moreCoins);
    starsRewardedCount->SetText(moreStars);
    starsFreeCount->SetText(moreStars);
}

void UiScreenResultUnlock::ShowProgress() const {
    // No target gives an empty shape instead of a division by zero; 3 of 10 stars fill 0.3 of it.
    const float share =
        starsToUnlock > 0 ? static_cast<float>(currentStarsCount) / static_cast<float>(starsToUnlock) : 0;
    rewardImage->SetFillAmount(std::clamp(share, 0.0f, 1.0f));
    starsCountLabel->SetText(std::to_string(currentStarsCount) + "/" + std::to_string(starsToUnlock));
}

void UiScreenResultUnlock::SetRewardImage(std::shared_ptr<Picture> rewardSprite,
                                          std::shared_ptr<Picture> rewardBackSprite) {
    rewardImage->SetSprite(rewardSprite ? rewardSprite : errorSpriteFront);
    rewardBackImage->SetSprite(rewardBackSprite ? rewardBackSprite : errorSpriteBack);
}

void UiScreenResultUnlock::SwitchScreenComponents(bool isStarsPart) {
    const bool starsComeSecond = isStarsPart && !firstShowStarsReward;
    // After the coins, a stars part without a reward or a target has nothing to show, so the
    // screen ends.
    if (starsComeSecond && (starsRewardType == StarsRewardType::None || starsToUnlock <= 0)) return Hide();

    starsRoot->SetActive(true);
    shapeImageTransform->Owner().SetActive(isStarsPart);
    if (!isStarsPart) {
        builderButton->Owner().SetActive(false);
        starsRewardedButtonObject->SetActive(false);
        starsContinueButton->Owner().SetActive(false);
    } else if (starsRewardType != StarsRewardType::Builder || currentStarsCount + starsReward < starsToUnlock) {
        starsRewardedButtonObject->SetActive(isStarsRewardActive);
        starsContinueButton->Owner().SetActive(!isStarsRewardActive);
    } else {
        // When the level's stars meet the builder's price, as 7 and 3 do for 10, its button takes
        // the ad's place without waiting for them to be counted.
        builderButton->Owner().SetActive(true);
        starsRewardedButtonObject->SetActive(false);
    }
    moneyRewardComponent->SetActive(!isStarsPart);
    coinsRewardedButtonObject->SetActive(!isStarsPart);
    if (starsComeSecond) StarsProgress();
}

void UiScreenResultUnlock::SwitchStarsToCoins() {
    // Needs both that no reward is under way and that the player has watched or skipped the ad;
    // otherwise the stars part stays.
    if (!canSwitchStars || !wasStarsGot) return;
    coinsRewardedButton->SetInteractable(true);
    moneyRewardLabel->SetText(std::to_string(coinsReward));
    SwitchScreenComponents(false);
    CrossFade(*starsRewardButtonGroup, *coinsRewardButtonGroup);
}

void UiScreenResultUnlock::SwitchCoinsToStars() {
    starsRewardedButton->SetInteractable(true);
    CrossFade(*coinsRewardButtonGroup, *starsRewardButtonGroup);
    SwitchScreenComponents(true);  // last, since it may end the screen
}

void UiScreenResultUnlock::CrossFade(CanvasGroup& from, CanvasGroup& to) {
    // Touches change over at once, the looks one after the other: with a buttonShowHideDelay of
    // 0.3, the old group is gone after 0.3 seconds and the new one is full after 0.6.
    from.catchesTouches = false;
    to.catchesTouches = true;
    Tweens::Sequence()
        .Append(Tweens::For(from).FadeTo(0, buttonShowHideDelay))
        .Append(Tweens::For(to).FadeTo(1, buttonShowHideDelay))
        .Tagged(this);
}

void UiScreenResultUnlock::After(float seconds, std::function<void()> call) {
    // Unscaled time lets the screen go on while the game's time stands still, and the tag lets
    // OnHide drop the call.
    Tweens::DelayedCall(seconds, std::move(call)).Unscaled().Tagged(this);
}

// The stars

void UiScreenResultUnlock::ClearStars() const {
    for (const LevelCompleteStar& star : stars) {
        star.back->colour.a = 0;
        star.icon->Pose().SetLocalScale(Vector3(0));
    }
}

Sequence UiScreenResultUnlock::NewStarsSequence() const { return Tweens::Sequence().Tagged(starsRoot); }

float UiScreenResultUnlock::StarTime(int starIndex) const {
    // The icons wait for the backs to fade in, then follow each other: with a duration of 0.5 and
    // an offset of 0.2 they start at 0.5, 0.7 and 0.9 seconds.
    return starsAnimationDuration + starsAnimationTimeOffset * static_cast<float>(starIndex);
}

void UiScreenResultUnlock::LandStars() {
    // starsRoot goes first, since completing its sequences can launch flights that the second call
    // then completes too. The other way round, those flights would still be in the air and their
    // stars uncounted.
    Tweens::Kill(starsRoot, true);  // which may begin bursts
    Tweens::Kill(starsFlightController, true);
}

void UiScreenResultUnlock::SetStars() {
    fireworks.Play();
    ClearStars();
    const Sequence appearance = NewStarsSequence();
    for (const LevelCompleteStar& star : stars) {
        appearance.Insert(0, Tweens::For(star.back).FadeTo(1, starsAnimationDuration));
    }
    for (int i = 0; i < starsReward; ++i) {
        appearance.Insert(StarTime(i),
                          Tweens::For(stars[i].icon).ScaleTo(1, starsAnimationDuration).Eased(starsScaleCurve));
        // With coins first, the stars only appear now and are counted when StarsProgress flies
        // them, so no star is counted twice.
        if (!firstShowStarsReward) continue;
        appearance.InsertCallback(StarTime(i) + starsAnimationDuration, [this, i] { UpdateProgress(i); });
    }

    const Ref<CanvasGroup> buttons = firstShowStarsReward ? starsRewardButtonGroup : coinsRewardButtonGroup;
    appearance.Then([this, buttons] { Tweens::For(buttons).FadeTo(1, buttonShowHideDelay).Tagged(this); });
    buttons->catchesTouches = true;
    (firstShowStarsReward ? starsRewardedButton : coinsRewardedButton)->SetInteractable(true);
}

void UiScreenResultUnlock::StarsProgress() {
    starsRoot->Pose().SetAsLastSibling();
    const Sequence flight = NewStarsSequence();
    const Vector3 goal = rewardImage->Pose().Position();
    for (int i = 0; i < starsReward; ++i) {
        // The icon keeps its place in the row while a copy flies. The copy is destroyed on
        // landing, unless it has gone already.
        const Ref<SceneObject> copy = &Instantiate(stars[i].icon->Owner(), stars[i].icon->Pose().Parent());
        flight.Insert(StarTime(i), Tweens::For(copy).MoveTo(goal, starsAnimationDuration).Eased(starsScaleCurve));
        flight.InsertCallback(StarTime(i) + starsAnimationDuration, [this, i, copy] {
            UpdateProgress(i);
            if (copy) copy->Destroy();
        });
    }
}

void UiScreenResultUnlock::UpdateProgress(int starIndex) {
    if (starIndex < std::ssize(starSounds)) starSounds[starIndex].Play();
    PlayAnew(*stars[starIndex].particle);
    // With no stars reward on show there is nothing to fly to, so the star is counted at once.
    if (!isStarsRewardActive) return FillRewardProgress(1);
    starsFlightController->ProcessCoinsAnimation(stars[starIndex].icon->Pose(), [this] { FillRewardProgress(1); });
}

void UiScreenResultUnlock::FillRewardProgress(int starsCount) {
    currentStarsCount += starsCount;
    customSettings->OnGetStars(starsCount);
    if (starsToUnlock < currentStarsCount || starsToUnlock <= 0) return;

    ShowProgress();
    // A pulse that began in the middle of another would end there too, and leave the shape too large.
    Tweens::Kill(shapeImageTransform, true);
    // The two yoyo loops go to receiveScale and back, which returns the shape to the scale it had.
    Tweens::For(shapeImageTransform)
        .ScaleTo(receiveScale, receiveDuration)
        .Eased(receiveCurve)
        .Looped(2, TweenLoops::Yoyo);

    // Counts above the target have returned already, so what passes here is an exact hit. At a
    // target of 10 the tenth star brings the reward, while an eleventh is counted and reported but
    // can't bring it again.
    if (currentStarsCount < starsToUnlock) return;
    if (starsRewardType == StarsRewardType::Content) {
        GiveRewardToUser();
    } else if (starsRewardType == StarsRewardType::Builder) {
        builderButton->Owner().SetActive(true);
        starsRewardedButtonObject->SetActive(false);
        starsContinueButton->Owner().SetActive(false);
    }
}

void UiScreenResultUnlock::StarsRewardedButton_OnRewardButtonClick(AdsState state, AdResult result, float) {
    // Sent for a failed ad too, while only a success gives stars.
    SendAnalyticsEvent(state, result, StarsRewardCount, StarsRewardName, RewardedVideoPlacements::ResultStars);
    if (result != AdResult::Success) return;
    wasStarsGot = true;
    starsRewardedButtonObject->SetActive(false);
    StartBonusStarsAnimation();
}

void UiScreenResultUnlock::StartBonusStarsAnimation() {
    const auto burst = [this] {
        starsFlightController->ProcessCoinsAnimation(starsRewardedButton->Pose(), [this] { FillRewardProgress(1); });
    };
    // The first star leaves at once and the others follow at intervals. Were StarsRewardCount 3
    // and the offset 0.2, they would leave at 0, 0.2 and 0.4 seconds, and the continue button
    // would be decided at 0.6.
    burst();
    const Sequence rest = NewStarsSequence().Unscaled();
    for (int i = 1; i < StarsRewardCount; ++i) rest.AppendInterval(starsAnimationTimeOffset).AppendCallback(burst);
    rest.AppendInterval(starsAnimationTimeOffset).AppendCallback([this] {
        // Beyond the target too, unless a popup or the builder's button leads on: there must be a way out.
        const bool hasOtherWayOn = !canSwitchStars || builderButton->Owner().IsActiveSelf();
        starsContinueButton->Owner().SetActive(currentStarsCount < starsToUnlock || !hasOtherWayOn);
    });
}

void UiScreenResultUnlock::StarsRewardedButton_OnSkipButtonClick() {
    wasStarsGot = true;
    LeaveStarsPart();
}

void UiScreenResultUnlock::LeaveStarsPart() {
    if (!firstShowStarsReward) return Hide();
    LandStars();  // a reward that they reach belongs to this part
    SwitchStarsToCoins();
}

// The reward

void UiScreenResultUnlock::GiveRewardToUser() {
    // Closes both ways out, Hide and SwitchStarsToCoins, until GoToNextReward opens them again.
    canSwitchStars = false;
    PlayAnew(*rewardParticle);
    confettiDropSound.Play();
    After(unlockPopupDelay, [this] { PresentReward(); });
}

void UiScreenResultUnlock::PresentReward() {
    // Takes off the target rather than setting zero, so stars that landed after it was met count
    // towards the next reward: 12 with a target of 10 leave 2. The settings get the same change as
    // a negative gain.
    currentStarsCount -= starsToUnlock;
    customSettings->OnGetStars(-starsToUnlock);
    const auto popup = std::make_shared<PopupUnlockSettings>();
    popup->image = rewardImageSettings.rewardImage ? rewardImageSettings.rewardImage : errorSpriteFront;
    popup->onScreenHide = {this, &UiScreenResultUnlock::GoToNextReward};
    UiManager().Show(UiPopupType::Unlock, popup);
}

void UiScreenResultUnlock::GoToNextReward() {
    customSettings->OnRewardComplete();
    rewardImageSettings = customSettings->NextRewardImageSettings();
    SetRewardImage(rewardImageSettings.rewardImage, rewardImageSettings.rewardBackImage);
    starsToUnlock = customSettings->NextShapeStarsCount();
    SetStarsRewardAvailability();
    // Has to come before FillRewardProgress, which may reach the next target and close the way
    // again, so that LeaveStarsPart doesn't leave. The stars part also stays in a stars-first
    // showing where the ad was neither watched nor skipped.
    canSwitchStars = true;
    FillRewardProgress(0);  // the stars that are left may be just enough for the next one
    LeaveStarsPart();
}

// The coins

void UiScreenResultUnlock::CoinsRewardedButton_OnRewardButtonClick(AdsState state, AdResult result, float reward) {
    if (result != AdResult::Success) return;
    SendAnalyticsEvent(state, result, reward, CoinsRewardName, RewardedVideoPlacements::ResultCoins);
    // The skip path pays out whatever coinsReward holds, so multiplying it first is all that the
    // ad adds: 50 with a multiplier of 3 pays 150.
    coinsReward *= coinsRewardMultiplier;
    CoinsRewardedButton_OnSkipButtonClick();
}

void UiScreenResultUnlock::CoinsRewardedButton_OnSkipButtonClick() {
    // Off before anything is paid, so that a second tap can't collect the coins again.
    coinsRewardedButton->SetInteractable(false);
    customSettings->OnGetCoins(coinsReward);
    PlayAnew(*rewardParticle);
    moneyWidget->CreateVisualMoney(moneyRewardComponent->Pose());
    if (firstShowStarsReward) After(screenHideDelay, [this] { Hide(); });
    else After(screenSwitchDelay, [this] { SwitchCoinsToStars(); });
}

// Reads the currency anew when the flight ends, so the widget shows the settings' own sum rather
// than one added up here.
void UiScreenResultUnlock::MoneyWidget_OnFlightEnd() { moneyWidget->SetValueWithBounce(customSettings->GetCurrency()); }

}  // namespace Kit
