#pragma once
#include "game/cameras/CameraMotionBase.h"

namespace Tambrel {

// Stays near the cannon and looks after the shot; joins it where it has ended.
class CameraStayCannon final : public CameraMotionBase {
public:
    static void Describe(Engine::Describer<CameraStayCannon>& type) { type.Base<CameraMotionBase>(); }

private:
    void OnStart() override;
    void OnFinish(const Engine::Transform& shot) override;
};

}  // namespace Tambrel
