#include "kit_templates/results/UiPopupReward.h"

#include "engine/canvas/Button.h"
#include "engine/text/Label.h"
#include "kit/IUiManager.h"
#include "kit/items/IScreenSettings.h"

using namespace Engine;

namespace Kit {

void UiPopupReward::Describe(Describer<UiPopupReward>& type) {
    type.Base<UiPopup>();
    ENGINE_FIELDS(UiPopupReward, claimButton, rewardDescriptionLabel);
}
ENGINE_REGISTER(UiPopupReward);

void UiPopupReward::Initialize(std::shared_ptr<IScreenSettings> settings,
                               std::shared_ptr<IScreenStateEvents> stateEvents) {
    UiPopup::Initialize(settings, std::move(stateEvents));
    const auto reward = RequiredSettings<IPopupRewardSettings>(settings);
    onClaimCallback = reward->ClaimCallback();
    if (rewardDescriptionLabel) rewardDescriptionLabel->SetText(reward->RewardDescription());
}

void UiPopupReward::ClaimButton_OnClick() {
    std::exchange(onClaimCallback, {})();
    UiManager().PopupManager().Hide(*this);
}

}  // namespace Kit
