#pragma once
#include "attractions/park/CameraShakes.h"
#include "engine/drawing/Camera.h"

namespace Tambrel {

class IUaService;

// The game's own; the kit's is in kit_templates/builder/cameras/.
// The shakes of the game's camera. They come after all that moves it, and a developer can switch them off.
class CameraShakesContainer final : public Kit::CameraShakes {
public:
    static void Describe(Engine::Describer<CameraShakesContainer>& type) { type.Base<CameraShakes>(); }

private:
    void OnWake() override;
    bool CanShake() const override;
    Engine::Tween Timed(Engine::Tween shake) const override { return shake.Late(); }

    IUaService* uaService = nullptr;
};

// The one of this camera, made when it is first asked for.
inline CameraShakesContainer& GetOrAddShakesContainer(Engine::Camera& camera) {
    auto* container = camera.Get<CameraShakesContainer>();
    return container ? *container : camera.Owner().Add<CameraShakesContainer>();
}

}  // namespace Tambrel
