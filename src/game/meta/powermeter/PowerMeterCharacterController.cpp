/*
 * Passes the number that comes with each OnHitStart event to PowerMeter_OnHitStart, through a
 * subscription made on enable and held in hitStarted.
 */
#include "game/meta/powermeter/PowerMeterCharacterController.h"

#include "game/services/ServicesHub.h"
#include "game/services/events/GameEvents.h"

namespace Tambrel {

ENGINE_REGISTER(PowerMeterCharacterController);

void PowerMeterCharacterController::OnEnable() {
    PowerMeterEvents& events = ServicesHub::Instance().GameEventService().PowerMeterEvents;
    hitStarted = events.OnHitStart.Subscribe([this](int hits) { PowerMeter_OnHitStart(hits); });
}

}  // namespace Tambrel
