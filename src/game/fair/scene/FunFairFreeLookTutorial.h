#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

class FunFairAssetService;
class IGameEventService;

// The finger that invites the player to tap a ride.
class FunFairFreeLookTutorial final : public Engine::Component {
public:
    static void Describe(Engine::Describer<FunFairFreeLookTutorial>& type) { type.Base<Component>(); }

    void Dispose();  // takes the finger away

private:
    void OnWake() override;
    void OnEnable() override;
    void OnLateUpdate() override;
    void PointAt(Engine::Transform& lookAt);

    IGameEventService* gameEventService = nullptr;
    const FunFairAssetService* funFairAssetService = nullptr;
    Engine::Ref<Engine::Transform> gameCameraTransform;
    Engine::Ref<Engine::Transform> rotateTransform, bounceTransform;  // what carries the finger, and the finger
};

}  // namespace Tambrel
