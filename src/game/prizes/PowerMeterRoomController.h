/*
 * Gives code that has the room its camera anchor, machine and character, so that it need not
 * search the scene.
 */
#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

// Two names are enough for the references below; the accessors that return them are defined in the
// source file, which includes both classes.
class PowerMeterCharacterController;
class PowerMeterController;

// The place where the strength machine stands.
class PowerMeterRoomController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<PowerMeterRoomController>& type);

    Engine::Transform& CameraAnchor() const { return *cameraAnchor; }
    PowerMeterController& PowerMeter() const;
    PowerMeterCharacterController& Character() const;

private:
    void OnWake() override;

    Engine::Ref<Engine::Transform> cameraAnchor;  // set in the template
    Engine::Ref<PowerMeterController> powerMeter;
    Engine::Ref<PowerMeterCharacterController> character;
};

}  // namespace Tambrel
