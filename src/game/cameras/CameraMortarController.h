#pragma once
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tween.h"

namespace Tambrel {

class CameraMortar;
class IGameEventService;
class ShootingGalleryController;

// Flies the camera down the gallery to show a mortar's far target before the first shot. It goes with that shot's
// camera.
class CameraMortarController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<CameraMortarController>& type) { type.Base<Component>(); }

    void Initialize(ShootingGalleryController& gallery);  // and plays the intro
    Engine::Sequence PlayIntroAnimation();

private:
    void OnWake() override;
    void OnEnable() override;
    void CameraFollowDistantly_Finished() { Engine::Destroy(*this); }

    IGameEventService* gameEvents = nullptr;
    Engine::Ref<CameraMortar> camera;
};

}  // namespace Tambrel
