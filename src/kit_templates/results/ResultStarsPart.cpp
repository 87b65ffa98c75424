#include "kit_templates/results/ResultStarsPart.h"

#include "engine/canvas/Button.h"
#include "engine/canvas/Image.h"
#include "engine/drawing/ParticleSystem.h"
#include "engine/text/Label.h"
#include "engine/tweens/Tweens.h"
#include "framework/services/Services.h"
#include "kit/IUiManager.h"
#include "kit_templates/builder/BuilderService.h"
#include "kit_templates/results/UiPopupUnlock.h"
#include "kit_templates/widgets/CompositeRewardedVideoButton.h"
#include "kit_templates/widgets/RewardedVideoPlacements.h"

using namespace Engine;

namespace Kit {

void ResultStarsPart::Describe(Describer<ResultStarsPart>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ResultStarsPart, starsRewardedButton, starsRewardedButtonObject, starsContinueButton, builderButton,
                  starsRewardedCount, starsFreeCount, starsRewardRoot, shapeImageTransform, rewardImage,
                  rewardBackImage, starsCountLabel, receiveCurve, receiveScale, receiveDuration, hammerFrontImage,
                  hammerBackImage, errorSpriteBack, errorSpriteFront, rewardParticle, confettiDropSound,
                  unlockPopupDelay);
}
ENGINE_REGISTER(ResultStarsPart);

void ResultStarsPart::Initialize(std::shared_ptr<IResultUnlockSettings> newSettings, bool showsValues) {
    settings = std::move(newSettings);
    starsRewardType = settings->StarsRewardType();
    currentStarsCount = settings->CurrentStarsCount();
    starsWithThisLevel = currentStarsCount + settings->StarsReward();
    starsToUnlock = settings->CurrentShapeStarsCount();
    wasStarsGot = isUnlocking = false;
    starsRewardedButton->SetInteractable(false);
    starsRewardedButton->Initialize(RewardedVideoPlacements::ResultStars);
    SetStarsRewardAvailability();

    RewardImageSettings images = settings->RewardImageSettings();
    if (!settings->FirstShowStarsReward() && starsRewardType == StarsRewardType::Builder &&
        settings->FillBuilderRewardSettings()) {
        images = {hammerFrontImage, hammerBackImage};
        starsToUnlock = Builder::BuilderService::RequiredService().UnlockService().GetNextUnlockPrice();
    }
    SetRewardImage(images.rewardImage, images.rewardBackImage);
    ShowProgress();
    if (!showsValues) return;
    for (const Ref<Label>& label : {starsRewardedCount, starsFreeCount}) {
        label->SetText("+" + std::to_string(StarsRewardCount));
    }
}

void ResultStarsPart::SetShown(bool isShown) {
    shapeImageTransform->Owner().SetActive(isShown);
    if (isShown) return ShowButtons();
    starsRewardedButtonObject->SetActive(false);
    for (const Ref<Button>& button : {starsContinueButton, builderButton}) button->Owner().SetActive(false);
}

void ResultStarsPart::ShowButtons() const {
    const bool leadsToBuilder =
        starsRewardType == StarsRewardType::Builder && std::max(currentStarsCount, starsWithThisLevel) >= starsToUnlock;
    const bool offersMore = !leadsToBuilder && isStarsRewardActive && !wasStarsGot;
    builderButton->Owner().SetActive(leadsToBuilder);
    starsRewardedButtonObject->SetActive(offersMore);
    starsContinueButton->Owner().SetActive(!leadsToBuilder && !offersMore && !isUnlocking);
}

Vector3 ResultStarsPart::RewardPosition() const { return rewardImage->Pose().Position(); }

void ResultStarsPart::TakeOffer() {
    wasStarsGot = true;
    starsRewardedButtonObject->SetActive(false);
}

void ResultStarsPart::SetStarsRewardAvailability() {
    isStarsRewardActive = starsToUnlock > 0 && (currentStarsCount + settings->StarsReward() < starsToUnlock ||
                                                settings->NextShapeStarsCount() > 0);
    starsRewardRoot->SetActive(isStarsRewardActive);
}

void ResultStarsPart::SetRewardImage(std::shared_ptr<Picture> rewardSprite, std::shared_ptr<Picture> rewardBackSprite) {
    rewardImage->SetSprite(rewardSprite ? rewardSprite : errorSpriteFront);
    rewardBackImage->SetSprite(rewardBackSprite ? rewardBackSprite : errorSpriteBack);
}

void ResultStarsPart::ShowProgress() const {
    const float share =
        starsToUnlock > 0 ? static_cast<float>(currentStarsCount) / static_cast<float>(starsToUnlock) : 0;
    rewardImage->SetFillAmount(std::clamp(share, 0.0f, 1.0f));
    starsCountLabel->SetText(std::to_string(currentStarsCount) + "/" + std::to_string(starsToUnlock));
}

void ResultStarsPart::FillRewardProgress(int starsCount) {
    currentStarsCount += starsCount;
    settings->OnGetStars(starsCount);
    if (starsToUnlock < currentStarsCount || starsToUnlock <= 0) return;

    ShowProgress();
    // A pulse that began in the middle of another would end there too, and leave the shape too large.
    Tweens::Kill(shapeImageTransform, true);
    Tweens::For(shapeImageTransform)
        .ScaleTo(receiveScale, receiveDuration)
        .Eased(receiveCurve)
        .Looped(2, TweenLoops::Yoyo);

    if (currentStarsCount < starsToUnlock) return;
    if (starsRewardType == StarsRewardType::Content) GiveRewardToUser();
    else if (starsRewardType == StarsRewardType::Builder) ShowButtons();
}

void ResultStarsPart::GiveRewardToUser() {
    isUnlocking = true;
    rewardParticle->Stop();
    rewardParticle->Play();
    confettiDropSound.Play();
    popupDelay = Tweens::DelayedCall(unlockPopupDelay, [this] { PresentReward(); }).Unscaled().Tagged(this);
}

void ResultStarsPart::PayForReward() {
    currentStarsCount -= starsToUnlock;
    settings->OnGetStars(-starsToUnlock);
}

void ResultStarsPart::PresentReward() {
    PayForReward();
    const auto popup = std::make_shared<PopupUnlockSettings>();
    popup->image = rewardImage->Sprite();
    popup->onScreenHide = {this, &ResultStarsPart::Popup_OnHide};
    Tambrel::Services::GetRequiredService<IUiManager>().Show(UiPopupType::Unlock, popup);
}

void ResultStarsPart::Popup_OnHide() {
    if (!isUnlocking) return;  // the screen went first
    GoToNextReward();
    Unlocked.Raise();
}

void ResultStarsPart::GoToNextReward() {
    isUnlocking = false;
    settings->OnRewardComplete();
    const RewardImageSettings images = settings->NextRewardImageSettings();
    SetRewardImage(images.rewardImage, images.rewardBackImage);
    starsToUnlock = settings->NextShapeStarsCount();
    SetStarsRewardAvailability();
    FillRewardProgress(0);  // the stars that are left may be just enough for the next one
    ShowButtons();
}

void ResultStarsPart::FinishUnlocking() {
    while (isUnlocking) {
        if (popupDelay.IsAlive()) PayForReward();
        popupDelay.Kill();
        GoToNextReward();
    }
}

}  // namespace Kit
