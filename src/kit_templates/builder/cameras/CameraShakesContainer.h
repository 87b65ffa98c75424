#pragma once
#include "attractions/park/CameraShakes.h"

namespace Engine {
class Camera;
}

namespace Kit::Builder {

// The kit's; the game's own is in game/cameras/.
// The shakes of the park's camera. They go on while the game's time stands still, and their root stays in the park.
class CameraShakesContainer final : public CameraShakes {
public:
    static void Describe(Engine::Describer<CameraShakesContainer>& type) { type.Base<CameraShakes>(); }

    Engine::Transform& ShakesRoot() const;  // an error before it has woken

private:
    void OnWake() override;
    Engine::Tween Timed(Engine::Tween shake) const override { return shake.Unscaled(); }

    bool hasRoot = false;
};

namespace CameraExtension {
CameraShakesContainer& GetOrAddShakesContainer(Engine::Camera& camera);
}

}  // namespace Kit::Builder
