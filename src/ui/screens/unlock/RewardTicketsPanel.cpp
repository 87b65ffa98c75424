#include "ui/screens/unlock/RewardTicketsPanel.h"

#include "engine/animation/Animator.h"
#include "engine/canvas/Button.h"
#include "engine/drawing/ParticleSystem.h"
#include "engine/text/Label.h"
#include "game/sounds/AudioKeys.h"
#include "services/SceneRoots.h"
#include "services/ServicesHub.h"
#include "services/assets/CopyOfTemplate.h"
#include "services/assets/Paths.h"
#include "services/data/rewards/IRewardItem.h"
#include "services/feedback/ISoundsService.h"
#include "ui/framework/buttons/BackgroundButton.h"
#include "ui/framework/buttons/RewardVideoButton.h"

using namespace Engine;

namespace Tambrel {

void RewardTicketsPanel::Describe(Describer<RewardTicketsPanel>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(RewardTicketsPanel, rewardAmountText, buttonGet, backgroundButton, particles, panelAnimator);
    type.Method("OnItemShow", &RewardTicketsPanel::OnItemShow);
}
ENGINE_REGISTER(RewardTicketsPanel);

RewardTicketsPanel& RewardTicketsPanel::Create(const IRewardItem& item) {
    auto& panel =
        CopyOfTemplate<RewardTicketsPanel>(Paths::Screens::RewardTicketsPanel, SceneRoots::Instance().LateGui.Get());
    panel.Initialize(item);
    return panel;
}

void RewardTicketsPanel::Initialize(const IRewardItem& item) {
    rewardAmountText->SetText(std::to_string(item.RewardAmount()));
}

void RewardTicketsPanel::OnWake() { sounds = &ServicesHub::Instance().Sounds(); }

void RewardTicketsPanel::OnEnable() {
    getClick = buttonGet->Clicked.Subscribe({this, &RewardTicketsPanel::ButtonGet_OnClick});
    backgroundButton->Setup({buttonGet.Get(), &Button::Click});
}

void RewardTicketsPanel::Show() {
    CancellableRewardVideoButton::StopWaiting();
    panelAnimator->SetTrigger("Show");
}

void RewardTicketsPanel::OnItemShow() {
    for (const Ref<ParticleSystem>& effect : particles) effect->Play();
    sounds->Play(AudioKeys::Ui::ConfettiDrop);
}

void RewardTicketsPanel::Hide() {
    panelAnimator->SetTrigger("Hide");
    for (const Ref<ParticleSystem>& effect : particles) effect->Stop();
}

void RewardTicketsPanel::ButtonGet_OnClick() {
    getClick.End();  // one answer, however many fingers tap
    Hide();
    Owner().Destroy();  // at the end of the frame, whatever the listeners do
    PrepareClose.Raise();
}

}  // namespace Tambrel
