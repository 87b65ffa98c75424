#include "game/prizes/PowerMeterController.h"

#include "game/prizes/PowerMeterRewardSlot.h"
#include "game/prizes/PowerMeterRewardsFactory.h"
#include "services/ServicesHub.h"
#include "services/events/GameEvents.h"
#include "services/scoring/IPowerMeterService.h"

using namespace Engine;

namespace Tambrel {

void PowerMeterController::Describe(Describer<PowerMeterController>& type) {
    type.Base<PowerMeterControllerBase>();
    ENGINE_FIELDS(PowerMeterController, slots);
}
ENGINE_REGISTER(PowerMeterController);

void PowerMeterController::OnWake() {
    ServicesHub& hub = ServicesHub::Instance();
    gameEventService = &hub.GameEventService();
    powerMeterService = &hub.PowerMeterService();
    StartMachine();

    PowerMeterRewardsFactory rewardsFactory(hub.PrefsService(), hub.ShopService());
    const auto rewards = rewardsFactory.GenerateRewards(rewardsFactory.GenerateItemRewardOrders());
    for (size_t i = 0; i < std::min(slots.size(), rewards.size()); ++i) slots[i]->Initialize(rewards[i]);
}

void PowerMeterController::OnEnable() {
    hitStarted =
        gameEventService->PowerMeterEvents.OnHitStart.Subscribe([this](int hit) { PowerMeter_OnHitStart(hit); });
}

PowerMeterRewardSlot& PowerMeterController::GetSlot(int index) const { return *slots.at(static_cast<size_t>(index)); }

int PowerMeterController::Hits() const { return powerMeterService->Hits(); }

void PowerMeterController::SlotAnimation_Complete(TrackEntry& entry) {
    PowerMeterControllerBase::SlotAnimation_Complete(entry);
    if (Hits() < powerMeterService->MaxHits()) gameEventService->PowerMeterEvents.OnHitFinish.Raise(Hits());
}

// The last hit is worth watching to its end.
void PowerMeterController::PowerMeterAnimation_Complete(TrackEntry&) {
    if (Hits() == powerMeterService->MaxHits()) gameEventService->PowerMeterEvents.OnHitFinish.Raise(Hits());
}

}  // namespace Tambrel
