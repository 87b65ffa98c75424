#include "kit_templates/power_meter/PowerMeterController.h"

#include "engine/drawing/SpriteRenderer.h"
#include "framework/events/EventDispatcher.h"
#include "kit_templates/power_meter/PowerMeterService.h"

using namespace Engine;
using namespace Tambrel;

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

void PowerMeterController::Describe(Describer<PowerMeterController>& type) {
    type.Base<PowerMeterControllerBase>();
    ENGINE_FIELDS(PowerMeterController, slots);
}
ENGINE_REGISTER(PowerMeterController);

void PowerMeterController::OnEnable() {
    hitStarted = EventDispatcher::Subscribe<PowerMeterOnHitStart>(
        [this](const PowerMeterOnHitStart& hit) { PowerMeter_OnHitStart(hit.hitCount); });
}

void PowerMeterController::OnDisable() {
    hitStarted.End();
    StopMachine();
}

void PowerMeterController::Initialize(const std::vector<PowerMeterReward>& rewards,
                                      std::shared_ptr<const PowerMeterService> powerMeterService) {
    service = std::move(powerMeterService);
    ReturnToRest();
    StartMachine();
    for (size_t i = 0; i < std::min(slots.size(), rewards.size()); ++i) slots[i]->Initialize(rewards[i]);
}

// A skeleton keeps the pose in which its animations have left it.
void PowerMeterController::ReturnToRest() {
    if (rest.empty()) {
        for (Transform* part : Owner().GetAllBelow<Transform>(true)) {
            if (part == &Pose()) continue;
            rest.push_back(
                {part, part->LocalPosition(), part->LocalScale(), part->LocalRotation(), part->Owner().IsActiveSelf()});
        }
    }
    for (const auto& [part, position, scale, rotation, isActive] : rest) {
        if (!part) continue;
        part->SetLocalPosition(position);
        part->SetLocalScale(scale);
        part->SetLocalRotation(rotation);
        part->Owner().SetActive(isActive);
    }
}

PowerMeterRewardSlot& PowerMeterController::GetSlot(int index) const { return *slots.at(static_cast<size_t>(index)); }

int PowerMeterController::Hits() const { return service ? service->Hits() : 0; }

void PowerMeterController::SlotAnimation_Complete(TrackEntry& entry) {
    PowerMeterControllerBase::SlotAnimation_Complete(entry);
    EventDispatcher::Dispatch(PowerMeterOnHitFinish(Hits()));
}

ENGINE_REGISTER(PowerMeterCharacterController);

void PowerMeterCharacterController::OnEnable() {
    StopCharacter();
    hitStarted = Tambrel::EventDispatcher::Subscribe<PowerMeterOnHitStart>(
        [this](const PowerMeterOnHitStart& hit) { PowerMeter_OnHitStart(hit.hitCount); });
}

void PowerMeterCharacterController::OnDisable() {
    StopCharacter();
    hitStarted.End();
}

}  // namespace Kit
