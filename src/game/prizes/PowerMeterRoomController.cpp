/*
 * Finds the machine and the character below the room once, on waking, and then hands them out by
 * reference.
 */
#include "game/prizes/PowerMeterRoomController.h"

#include "game/prizes/PowerMeterCharacterController.h"
#include "game/prizes/PowerMeterController.h"

using namespace Engine;

namespace Tambrel {

void PowerMeterRoomController::Describe(Describer<PowerMeterRoomController>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(PowerMeterRoomController, cameraAnchor);
}
ENGINE_REGISTER(PowerMeterRoomController);

void PowerMeterRoomController::OnWake() {
    // PowerMeter() and Character() dereference what these two searches store, so neither may be
    // called before the room has woken.
    powerMeter = GetBelow<PowerMeterController>();
    character = GetBelow<PowerMeterCharacterController>();
}

PowerMeterController& PowerMeterRoomController::PowerMeter() const { return *powerMeter; }

PowerMeterCharacterController& PowerMeterRoomController::Character() const { return *character; }

}  // namespace Tambrel
