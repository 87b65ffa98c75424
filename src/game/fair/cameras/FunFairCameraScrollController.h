#pragma once
#include "attractions/park/CameraScroll.h"

namespace Tambrel {

struct FunFairScrollData;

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

}  // namespace Tambrel
