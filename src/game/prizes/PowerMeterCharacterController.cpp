#include "game/prizes/PowerMeterCharacterController.h"

#include "services/ServicesHub.h"
#include "services/events/GameEvents.h"

namespace Tambrel {

ENGINE_REGISTER(PowerMeterCharacterController);

void PowerMeterCharacterController::OnEnable() {
    PowerMeterEvents& events = ServicesHub::Instance().GameEventService().PowerMeterEvents;
    hitStarted = events.OnHitStart.Subscribe([this](int hits) { PowerMeter_OnHitStart(hits); });
}

}  // namespace Tambrel
