#include "game/prizes/PowerMeterRewardSlot.h"

#include "engine/drawing/SpriteRenderer.h"
#include "services/data/rewards/IRewardItem.h"

using namespace Engine;

namespace Tambrel {

void PowerMeterRewardSlot::Describe(Describer<PowerMeterRewardSlot>& type) {
    type.Base<PowerMeterSlotBase>();
    ENGINE_FIELDS(PowerMeterRewardSlot, spriteRenderer);
}
ENGINE_REGISTER(PowerMeterRewardSlot);

void PowerMeterRewardSlot::Initialize(std::shared_ptr<const IRewardItem> item) {
    rewardItem = std::move(item);
    if (rewardItem->IsTicketsReward()) return ShowAmount(rewardItem->RewardAmount());
    HideAmount();
    spriteRenderer->picture = rewardItem->GetIcon();
}

}  // namespace Tambrel
