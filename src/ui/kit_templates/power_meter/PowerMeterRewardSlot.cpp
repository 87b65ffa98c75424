/*
 * Fills a slot from a reward: it keeps a copy, shows the amount for money and sets the picture.
 * Other kinds hide the amount, which matters when the slot showed money before.
 */
#include "ui/kit_templates/power_meter/PowerMeterRewardSlot.h"

#include "engine/drawing/SpriteRenderer.h"

using namespace Engine;

namespace Kit {

void PowerMeterRewardSlot::Describe(Describer<PowerMeterRewardSlot>& type) {
    type.Base<PowerMeterSlotBase>();
    ENGINE_FIELDS(PowerMeterRewardSlot, image);
}
ENGINE_REGISTER(PowerMeterRewardSlot);

void PowerMeterRewardSlot::Initialize(const PowerMeterReward& currentRewardItem) {
    rewardItem = currentRewardItem;
    if (rewardItem.rewardType == PowerMeterRewardType::Money) ShowAmount(rewardItem.rewardAmount);
    else HideAmount();
    image->picture = rewardItem.rewardSprite;
}

}  // namespace Kit
