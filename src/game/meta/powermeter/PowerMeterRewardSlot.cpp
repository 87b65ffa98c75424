/*
 * Fills one prize slot of the power meter, either with a number of tickets or with the icon of a
 * thing. Initialize asks the reward which it is and switches the label and the skeleton's
 * attachment together, so the number does not show without what it is written on.
 */
#include "game/meta/powermeter/PowerMeterRewardSlot.h"

#include "engine/animation/Skeleton.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/text/WorldLabel.h"
#include "game/services/data/rewards/IRewardItem.h"

using namespace Engine;

namespace Tambrel {

// Makes the fields known by name so that the template can set them. rewardItem is left out because
// Initialize supplies it.
void PowerMeterRewardSlot::Describe(Describer<PowerMeterRewardSlot>& type) {
    type.Base<Component>();
    type.Field("spriteRenderer", &PowerMeterRewardSlot::spriteRenderer);
    type.Field("rewardText", &PowerMeterRewardSlot::rewardText);
    type.Field("powerMeterAnimator", &PowerMeterRewardSlot::powerMeterAnimator);
    type.Field("textSlotName", &PowerMeterRewardSlot::textSlotName);
    type.Field("textAttachmentName", &PowerMeterRewardSlot::textAttachmentName);
}
ENGINE_REGISTER(PowerMeterRewardSlot);

// The item must not be null, as it is asked for its kind at once. The slot shares its ownership
// and hands it out through RewardItem.
void PowerMeterRewardSlot::Initialize(std::shared_ptr<const IRewardItem> item) {
    rewardItem = std::move(item);
    const bool isTickets = rewardItem->IsTicketsReward();
    SetAttachmentEnabled(isTickets);
    rewardText->Owner().SetActive(isTickets);
    if (isTickets) rewardText->text = std::to_string(rewardItem->RewardAmount());
    else spriteRenderer->picture = rewardItem->GetIcon();
}

void PowerMeterRewardSlot::SetAttachmentEnabled(bool enabled) {
    powerMeterAnimator->SetAttachment(textSlotName, enabled ? textAttachmentName : "");
}

}  // namespace Tambrel
