/*
 * Has the character react to hit events while it is enabled. OnEnable and OnDisable both stop it,
 * so it begins and ends each spell at rest, and the subscription lasts only between them.
 */
#include "ui/kit_templates/power_meter/PowerMeterCharacterController.h"

#include "framework/events/EventDispatcher.h"
#include "ui/kit_templates/power_meter/PowerMeterService.h"

namespace Kit {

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
