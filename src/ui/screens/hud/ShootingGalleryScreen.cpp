#include "ui/screens/hud/ShootingGalleryScreen.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/EventTrigger.h"
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tweens.h"
#include "game/flow/levels/LevelController.h"
#include "game/meta/gallery/CannonPower.h"
#include "game/meta/gallery/ShootingGalleryController.h"
#include "game/services/ServicesHub.h"
#include "game/services/country/ICountryRestrictionsService.h"
#include "game/services/events/GameEvents.h"
#include "game/services/levels/ILevelService.h"

using namespace Engine;

namespace Tambrel {

void ShootingGalleryScreen::Describe(Describer<ShootingGalleryScreen>& type) {
    type.Base<ScreenBase>();
    type.Field("cannonEventTrigger", &ShootingGalleryScreen::cannonEventTrigger);
    type.Field("powerBarCanvasGroup", &ShootingGalleryScreen::powerBarCanvasGroup);
    type.Field("tapToShootCanvasGroup", &ShootingGalleryScreen::tapToShootCanvasGroup);
    type.Field("bossExtraTryPanel", &ShootingGalleryScreen::bossExtraTryPanel);
    type.Field("inGameVideoViewController", &ShootingGalleryScreen::inGameVideoViewController);
}
ENGINE_REGISTER(ShootingGalleryScreen);

void ShootingGalleryScreen::OnWake() {
    ServicesHub& hub = ServicesHub::Instance();
    const LevelController& level = *hub.LevelService().ActiveLevel();
    shootingGalleryController = &level.ShootingGalleryController();
    const ShootingGalleryCameraMode startMode = level.StartShootingGalleryCameraMode();
    if (startMode != ShootingGalleryCameraMode::None) cameraMode = startMode;

    powerBarCanvasGroup->alpha = 0;
    powerBarCanvasGroup->Owner().SetActive(false);
    tapToShootCanvasGroup->alpha = 0;
    PrepareShot();
    bossExtraTryPanel->SetActive(true);
    if (inGameVideoViewController) {
        hub.CountryRestrictions().ApplyInGameVideoRestrictions(*inGameVideoViewController,
                                                               level.LevelInfo().LevelType != LevelType::Boss);
    }
}

void ShootingGalleryScreen::OnEnable() {
    ShootEvents& events = ServicesHub::Instance().GameEventService().ShootEvents;
    cannonEventTrigger->Add(PointerEventKind::Down, {this, &ShootingGalleryScreen::Fire});
    subscriptions.Add(events.CannonLoaded, {this, &ShootingGalleryScreen::PrepareShot});
    subscriptions.Add(events.IntroStarted, {this, &ShootingGalleryScreen::HideControls});
    subscriptions.Add(events.IntroFinished, {this, &ShootingGalleryScreen::ShowControls});
}

void ShootingGalleryScreen::OnDisable() {
    subscriptions.End();
    if (cannonEventTrigger) cannonEventTrigger->Clear();
}

void ShootingGalleryScreen::PrepareShot() {
    shootingGalleryController->SetCamera(cameraMode);
    SetBeforeShotControlsActive(true);
}

void ShootingGalleryScreen::SetBeforeShotControlsActive(bool isActive) {
    cannonEventTrigger->SetEnabled(isActive);
    Tweens::Kill(tapToShootCanvasGroup);
    Tweens::For(tapToShootCanvasGroup).FadeTo(isActive, isActive ? 0.4f : 0.15f);
    if (shootingGalleryController->Get<CannonPower>()) ShowPowerBar(isActive);
}

void ShootingGalleryScreen::ShowPowerBar(bool isShown) {
    const Ref<CanvasGroup> bar = powerBarCanvasGroup;
    Tweens::Kill(bar);
    bar->Owner().SetActive(true);
    bar->Pose().SetLocalScale(Vector3(1));
    // It comes late: the camera is still swinging behind the cannon, and the bar would lie over the targets.
    Tweens::Sequence()
        .Append(Tweens::For(bar).FadeTo(isShown, 1).Eased(isShown ? Ease::InOutQuad : Ease::OutQuad))
        .Join(Tweens::For(bar).PunchScale(Vector3(isShown ? 1 : 0.1f), 0.2f))
        .AppendCallback([bar, isShown] { bar->Owner().SetActive(isShown); })
        .Tagged(bar);
}

void ShootingGalleryScreen::Fire(const PointerEvent&) {
    SetBeforeShotControlsActive(false);
    shootingGalleryController->StartCannonShot();
}

}  // namespace Tambrel
