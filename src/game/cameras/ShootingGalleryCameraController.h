#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

class CameraShakesContainer;

// Lets the player feel what happens in the gallery: the camera shakes with each blow.
class ShootingGalleryCameraController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ShootingGalleryCameraController>& type) { type.Base<Component>(); }

private:
    void OnWake() override;
    void OnEnable() override;

    void Shake();
    void PunchForward();

    Engine::Ref<CameraShakesContainer> shakes;
};

}  // namespace Tambrel
