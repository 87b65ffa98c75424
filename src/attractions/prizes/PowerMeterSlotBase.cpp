#include "attractions/prizes/PowerMeterSlotBase.h"

#include "engine/animation/Skeleton.h"
#include "engine/text/WorldLabel.h"

using namespace Engine;

namespace Kit {

void PowerMeterSlotBase::Describe(Describer<PowerMeterSlotBase>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(PowerMeterSlotBase, rewardText, powerMeterAnimator, textSlotName, textAttachmentName);
}

void PowerMeterSlotBase::SetAttachmentEnabled(bool enabled) {
    powerMeterAnimator->SetAttachment(textSlotName, enabled ? textAttachmentName : "");
}

void PowerMeterSlotBase::ShowAmount(int amount) {
    SetAttachmentEnabled(true);
    rewardText->Owner().SetActive(true);
    rewardText->text = std::to_string(amount);
}

void PowerMeterSlotBase::HideAmount() {
    SetAttachmentEnabled(false);
    rewardText->Owner().SetActive(false);
}

}  // namespace Kit
