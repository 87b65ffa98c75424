#pragma once
#include "attractions/park/CameraScroll.h"

namespace Kit::Builder {

// On the park's root: how far the camera may wander.
class BuilderScrollZone final : public ScrollZone {
public:
    static void Describe(Engine::Describer<BuilderScrollZone>& type) { type.Base<ScrollZone>(); }
};

// The park follows the finger whichever way the camera is turned.
class BuilderCameraScrollController final : public CameraScroll {
public:
    static void Describe(Engine::Describer<BuilderCameraScrollController>& type) { type.Base<CameraScroll>(); }

    Engine::Vector3 GetDeltaMove(const Engine::Vector2& viewportDelta) const override;

private:
    void OnWake() override;
};

}  // namespace Kit::Builder
