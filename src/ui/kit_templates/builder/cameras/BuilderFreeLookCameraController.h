#pragma once
#include "attractions/park/FreeLookCamera.h"

namespace Kit::Builder {

// On the park's root: lets the player look around between CameraFreeLookSetActive(true) and (false).
class BuilderFreeLookCameraController final : public FreeLookCamera {
public:
    static void Describe(Engine::Describer<BuilderFreeLookCameraController>& type) { type.Base<FreeLookCamera>(); }

    Engine::Transform& GetStartLocationCameraAnchor() const override;

private:
    void OnWake() override;
    void OnEnable() override;
};

}  // namespace Kit::Builder
