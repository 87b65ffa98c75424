#include "ui/screens/result/ResultButtonsController.h"

#include "engine/canvas/Button.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/Label.h"
#include "engine/tweens/Tweens.h"
#include "game/meta/funfair/IFunFairUnlockService.h"
#include "game/services/ServicesHub.h"
#include "game/services/ads/RewardedVideoPlacements.h"
#include "game/services/events/GameEvents.h"
#include "ui/framework/buttons/BackgroundButton.h"
#include "ui/framework/buttons/CancellableRewardVideoButton.h"
#include "ui/framework/money/MoneyFormat.h"

using namespace Engine;

namespace Tambrel {

void ResultButtonsController::Describe(Describer<ResultButtonsController>& type) {
    type.Base<Component>();
    type.Field("getTicketsAdsButton", &ResultButtonsController::getTicketsAdsButton);
    type.Field("getTicketsFreeButton", &ResultButtonsController::getTicketsFreeButton);
    type.Field("ticketsCounters", &ResultButtonsController::ticketsCounters);
    type.Field("continueButton", &ResultButtonsController::continueButton);
    type.Field("fairButton", &ResultButtonsController::fairButton);
    type.Field("backgroundButton", &ResultButtonsController::backgroundButton);
}
ENGINE_REGISTER(ResultButtonsController);

void ResultButtonsController::OnWake() {
    Pose().SetLocalScale(Vector3(0));
    getTicketsAdsButton->Initialize(RewardedVideoPlacements::ResultTickets);
}

void ResultButtonsController::OnEnable() {
    clicks.Add(getTicketsAdsButton->OnRewardedVideoButtonShow, {this, &ResultButtonsController::OnVideoShown});
    clicks.Add(getTicketsAdsButton->OnSkipButtonClick, {this, &ResultButtonsController::OnSkip});
    clicks.Add(getTicketsFreeButton->Clicked, [this] { Choose(callbacks.ExtraTicketsGot); });
    clicks.Add(continueButton->Clicked, [this] { Choose(callbacks.Continue); });
    clicks.Add(fairButton->Clicked, [this] { Choose(callbacks.Fair); });
}

void ResultButtonsController::Choose(const Delegate<>& callback) {
    if (std::exchange(canChoose, false)) callback();
}

void ResultButtonsController::ShowTicketsOffer(RewardedVideoShowingAdsState state, int extraTickets) {
    if (state != RewardedVideoShowingAdsState::None) {
        if (extraTickets <= 0) throw InvalidOperation("An offer of extra tickets needs some.");
        for (const Ref<Label>& label : ticketsCounters) label->SetText(MoneyFormat::GetAdditionString(extraTickets));
    }
    fairButton->Owner().SetActive(false);
    Show(state);
}

void ResultButtonsController::ShowWayOn() {
    Show(RewardedVideoShowingAdsState::None);
    const bool canBuild = ServicesHub::Instance().FunFairUnlockService().GetNextUnlockItemData() != nullptr;
    fairButton->Owner().SetActive(canBuild);
    continueButton->Owner().SetActive(!canBuild);
}

void ResultButtonsController::Show(RewardedVideoShowingAdsState state) {
    const bool costsVideo = state == RewardedVideoShowingAdsState::Rewarded;
    const bool isFree = state == RewardedVideoShowingAdsState::FreeReward;
    getTicketsAdsButton->Owner().SetActive(costsVideo);
    getTicketsFreeButton->Owner().SetActive(isFree);
    continueButton->Owner().SetActive(!costsVideo && !isFree);
    SetButtonsEnabled(true);
    if (costsVideo) backgroundButton->Setup({getTicketsAdsButton.Get(), &CancellableRewardVideoButton::PerformClick});
    else backgroundButton->Setup({(isFree ? getTicketsFreeButton : continueButton).Get(), &Button::Click});

    Tweens::Kill(Pose());
    Tweens::For(Pose()).ScaleTo(1, 0.5f).Eased(Ease::OutBack);
}

void ResultButtonsController::Hide(bool animated) {
    SetButtonsEnabled(false);
    Tweens::Kill(Pose());
    if (animated) Tweens::For(Pose()).ScaleTo(0, 0.5f);
    else Pose().SetLocalScale(Vector3(0));
}

void ResultButtonsController::SetButtonsEnabled(bool enabled) {
    canChoose = enabled;
    getTicketsAdsButton->SetEnabled(enabled);
    for (const Ref<Button>& button : {getTicketsFreeButton, continueButton, fairButton}) button->SetEnabled(enabled);
    backgroundButton->Owner().SetActive(enabled);
}

void ResultButtonsController::OnVideoShown(CancellableRewardVideoButton& button, AdActionResultType result) {
    if (result != AdActionResultType::Success) return;
    ServicesHub::Instance().GameEventService().ResultEvents.AdTicketsReceived.Raise(button.Placement());
    Choose(callbacks.ExtraTicketsGot);
}

void ResultButtonsController::OnSkip() {
    getTicketsAdsButton->StopRewardRequest();
    Choose(callbacks.Continue);
}

}  // namespace Tambrel
