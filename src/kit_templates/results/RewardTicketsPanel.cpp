#include "kit_templates/results/RewardTicketsPanel.h"

#include "engine/animation/Animator.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/Image.h"
#include "engine/drawing/ParticleSystem.h"
#include "engine/text/Label.h"
#include "kit/IUiManager.h"
#include "kit/items/IScreenSettings.h"

using namespace Engine;

namespace Kit {

void RewardTicketsPanel::Describe(Describer<RewardTicketsPanel>& type) {
    type.Base<UiPopup>();
    ENGINE_FIELDS(RewardTicketsPanel, rewardAmountText, buttonGet, particles, panelAnimator, rewardSprite,
                  soundSettings);
    type.Method("OnItemShow", &RewardTicketsPanel::OnItemShow);
}
ENGINE_REGISTER(RewardTicketsPanel);

void RewardTicketsPanel::OnWake() {
    UiPopup::OnWake();
    templateSprite = rewardSprite->Sprite();
}

void RewardTicketsPanel::OnEnable() {
    OnClick(buttonGet, {this, &RewardTicketsPanel::ButtonGet_OnClick});
    panelAnimator->SetTrigger(AnimationShow);
}

void RewardTicketsPanel::Initialize(std::shared_ptr<IScreenSettings> settings,
                                    std::shared_ptr<IScreenStateEvents> stateEvents) {
    UiPopup::Initialize(settings, std::move(stateEvents));
    const auto reward = RequiredSettings<IRewardTicketsPanelSettings>(settings);
    onHideCallback = reward->HideCallback();
    rewardAmountText->SetText(std::to_string(reward->RewardAmount()));
    rewardAmountText->Owner().SetActive(reward->RewardAmount() > 1);
    rewardSprite->SetSprite(reward->RewardSprite() ? reward->RewardSprite() : templateSprite);
}

void RewardTicketsPanel::OnItemShow() {
    for (const Ref<ParticleSystem>& effect : particles) effect->Play();
    soundSettings.Play();
}

void RewardTicketsPanel::Hide() {
    const Delegate<> callback = std::exchange(onHideCallback, {});
    panelAnimator->SetTrigger(AnimationHide);
    for (const Ref<ParticleSystem>& effect : particles) effect->Stop();
    UiManager().PopupManager().Hide(*this);
    callback();
}

}  // namespace Kit
