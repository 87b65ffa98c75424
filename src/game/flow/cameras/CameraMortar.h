#pragma once
#include "game/flow/cameras/CameraMotionBase.h"

namespace Tambrel {

// Floats above a shot that flies in an arc, and looks down on the place where it came down.
class CameraMortar final : public CameraMotionBase {
public:
    static void Describe(Engine::Describer<CameraMortar>& type) { type.Base<CameraMotionBase>(); }

    void SetTarget(Engine::Transform& newTarget) override;

private:
    void OnStart() override;
    void OnUpdate() override;
    void OnFinish(const Engine::Transform& shot) override;

    Engine::Vector3 lastShotPosition{0};
};

}  // namespace Tambrel
