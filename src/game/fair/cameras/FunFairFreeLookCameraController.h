#pragma once
#include "attractions/park/FreeLookCamera.h"

namespace Tambrel {

class IGameEventService;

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
