#include "ui/screens/hud/BossExtraTryRequestPanel.h"

#include "engine/canvas/Button.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tweens.h"
#include "framework/services/Services.h"
#include "services/ServicesHub.h"
#include "services/ads/AdPlacements.h"
#include "services/events/GameEvents.h"
#include "ui/framework/buttons/RewardVideoButton.h"

using namespace Engine;

namespace Tambrel {

namespace {
constexpr const char* placement = RewardedVideoPlacements::BossExtraTry;
}

void BossExtraTryRequestPanel::Describe(Describer<BossExtraTryRequestPanel>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(BossExtraTryRequestPanel, canvasGroup, adsButton, freeButton);
}
ENGINE_REGISTER(BossExtraTryRequestPanel);

void BossExtraTryRequestPanel::OnWake() {
    gameEventService = &ServicesHub::Instance().GameEventService();
    canvasGroup->Owner().SetActive(false);
    adsButton->Initialize(placement);
}

void BossExtraTryRequestPanel::OnEnable() {
    subscriptions.Add(gameEventService->BossEvents.ExtraTryRequested,
                      {this, &BossExtraTryRequestPanel::OnExtraTryRequested});
    subscriptions.Add(adsButton->OnRewardedVideoButtonShow, {this, &BossExtraTryRequestPanel::OnVideoShown});
    subscriptions.Add(adsButton->OnSkipButtonClick, {this, &BossExtraTryRequestPanel::OnSkip});
    subscriptions.Add(freeButton->Clicked, {this, &BossExtraTryRequestPanel::OnFree});
}

void BossExtraTryRequestPanel::OnExtraTryRequested() {
    IAdvertisingManager* ads = Services::AdvertisingManager();
    const bool costsVideo =
        ads && ads->GetPlacementSettings(placement).showAdsState == RewardedVideoShowingAdsState::Rewarded;
    adsButton->Owner().SetActive(costsVideo);
    freeButton->Owner().SetActive(!costsVideo);
    canvasGroup->Owner().SetActive(true);
    canvasGroup->alpha = 0;
    Tweens::For(canvasGroup).FadeTo(1, 0.5f).Tagged(this);
}

void BossExtraTryRequestPanel::OnVideoShown(CancellableRewardVideoButton&, AdActionResultType result) {
    if (result == AdActionResultType::Success) {
        RespondAndHide({RewardedVideoShowingAdsState::Rewarded, BossExtraTryStatus::Approved, placement});
    } else if (result == AdActionResultType::Skip) {
        RespondAndHide({RewardedVideoShowingAdsState::None, BossExtraTryStatus::Skipped, {}});
    }
}

void BossExtraTryRequestPanel::OnFree() {
    RespondAndHide({RewardedVideoShowingAdsState::FreeReward, BossExtraTryStatus::Approved, {}});
}

void BossExtraTryRequestPanel::OnSkip() {
    adsButton->StopRewardRequest();
    RespondAndHide({RewardedVideoShowingAdsState::None, BossExtraTryStatus::Skipped, {}});
}

void BossExtraTryRequestPanel::RespondAndHide(const BossExtraTryResult& result) {
    subscriptions.End();  // one answer is enough
    canvasGroup->isInteractable = false;
    Tweens::Kill(this);
    Tweens::For(canvasGroup).FadeTo(0, 0.5f).Tagged(this).Then([this] { canvasGroup->Owner().SetActive(false); });
    gameEventService->BossEvents.ExtraTryResponse.Raise(result);
}

}  // namespace Tambrel
