#pragma once
#include "engine/core/Subscriptions.h"
#include "game/flow/cameras/ShootingGalleryCameraMode.h"
#include "ui/framework/ScreenBase.h"

namespace Engine {
class CanvasGroup;
class EventTrigger;
struct PointerEvent;
}  // namespace Engine

namespace Tambrel {

class ShootingGalleryController;

// The second half of a level: a tap anywhere stops the aim bar and fires.
class ShootingGalleryScreen final : public ScreenBase {
public:
    static void Describe(Engine::Describer<ShootingGalleryScreen>& type);

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;

    void PrepareShot();  // the cannon is loaded
    void SetBeforeShotControlsActive(bool isActive);
    void ShowPowerBar(bool isShown);
    void Fire(const Engine::PointerEvent&);
    void HideControls() { SetBeforeShotControlsActive(false); }
    void ShowControls() { SetBeforeShotControlsActive(true); }

    // Set in the template
    Engine::Ref<Engine::EventTrigger> cannonEventTrigger;
    Engine::Ref<Engine::CanvasGroup> powerBarCanvasGroup;  // only where the level aims with it
    Engine::Ref<Engine::CanvasGroup> tapToShootCanvasGroup;
    Engine::Ref<Engine::SceneObject> bossExtraTryPanel;
    Engine::Ref<Engine::SceneObject> inGameVideoViewController;  // may be missing

    Engine::Ref<ShootingGalleryController> shootingGalleryController;
    ShootingGalleryCameraMode cameraMode = ShootingGalleryCameraMode::FollowBack;
    Engine::Subscriptions subscriptions;
};

}  // namespace Tambrel
