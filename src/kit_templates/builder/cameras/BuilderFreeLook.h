#pragma once
#include "attractions/park/CameraScroll.h"
#include "attractions/park/FreeLookCamera.h"

namespace Kit::Builder {

// Beside a collider of the park: something to take a close look at.
class BuilderFreeLookTarget final : public FreeLookTarget {
public:
    static void Describe(Engine::Describer<BuilderFreeLookTarget>& type) { type.Base<FreeLookTarget>(); }
};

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
