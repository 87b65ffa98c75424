#pragma once
#include "attractions/park/CameraScroll.h"
#include "attractions/park/FreeLookCamera.h"

namespace Tambrel {

struct FunFairScrollData;
class IGameEventService;

// Beside a collider of the fun fair: something to take a close look at.
class FunFairFreeLookTarget final : public Kit::FreeLookTarget {
public:
    static void Describe(Engine::Describer<FunFairFreeLookTarget>& type) { type.Base<FreeLookTarget>(); }
};

// On the fair's root: how far the camera may wander.
class FunFairScrollZone final : public Kit::ScrollZone {
public:
    static void Describe(Engine::Describer<FunFairScrollZone>& type) { type.Base<ScrollZone>(); }
};

// The fair follows the finger along the world's x and z.
class FunFairCameraScrollController final : public Kit::CameraScroll {
public:
    static void Describe(Engine::Describer<FunFairCameraScrollController>& type) { type.Base<CameraScroll>(); }

    Engine::Vector3 GetDeltaMove(const Engine::Vector2& viewportDelta) const override;

private:
    void OnWake() override;

    const FunFairScrollData* scrollData = nullptr;
};

// On the fair's root: lets the player look around the islands.
class FunFairFreeLookCameraController final : public Kit::FreeLookCamera {
public:
    static void Describe(Engine::Describer<FunFairFreeLookCameraController>& type) { type.Base<FreeLookCamera>(); }

    Engine::Transform& GetStartLocationCameraAnchor() const override;

private:
    void OnWake() override;
    void OnEnable() override;

    IGameEventService* gameEventService = nullptr;
};

}  // namespace Tambrel
