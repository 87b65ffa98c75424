/*
 * Brings the game's camera to a room's anchor and hangs a backdrop before it while the room is
 * enabled. Each subclass finds its anchor and backdrop as it wakes and passes them to
 * `Initialize`. This has to happen before the first `OnEnable`, which uses both unchecked.
 */
#include "game/cameras/BackdropCameraControllers.h"

#include "engine/scene/Need.h"
#include "engine/tweens/Tweens.h"
#include "game/assets/BoothAssets.h"
#include "game/cameras/CameraShakesContainer.h"
#include "game/cameras/GameCamera.h"
#include "game/prizes/PowerMeterController.h"
#include "services/ServicesHub.h"
#include "services/assets/IAssetServices.h"
#include "ui/screens/metashop/MetaShopView.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(PowerMeterCameraController);
ENGINE_REGISTER(MetaShopCameraController);

void BackdropCameraController::Initialize(Transform& anchor, SceneObject& backdrop, const Vector3& beforeTheCamera) {
    cameraAnchor = &anchor;
    // What gets moved is the root of the shakes container and not the camera's own transform.
    cameraTransform = &GetOrAddShakesContainer(GameCamera()).ShakesRoot();
    cameraBackground = &backdrop;
    // As a child of that root, the backdrop follows the camera, and the angles and position below
    // are relative to it.
    backdrop.Pose().SetParent(cameraTransform.Get(), Transform::Keep::Local);
    backdrop.Pose().SetLocalAngles({0, 0, 0});
    backdrop.Pose().SetLocalPosition(beforeTheCamera);
}

void BackdropCameraController::OnEnable() {
    // A tween still running on the camera would pull it away from the anchor again.
    Tweens::Kill(cameraTransform);
    cameraTransform->SetPositionAndRotation(cameraAnchor->Position(), cameraAnchor->Rotation());
    cameraBackground->SetActive(true);
}

void BackdropCameraController::OnDisable() {
    // The backdrop hangs under the camera and not under this object, so it may already be gone.
    if (cameraBackground) cameraBackground->SetActive(false);
}

void BackdropCameraController::OnDestroy() {
    // For the same reason it doesn't go away with the room and has to be destroyed here.
    if (cameraBackground) cameraBackground->Destroy();
}

void PowerMeterCameraController::OnWake() {
    const PowerMeterAssetService& assets = ServicesHub::Instance().AssetServices().PowerMeter();
    // The backdrop sits 10 units along the local z axis, as the shop's does, but 4.2 lower on y.
    Initialize(Need<PowerMeterRoomController>(*this).CameraAnchor(), assets.InstantiateCameraBackground(),
               {0, -4.2f, 10});
}

void MetaShopCameraController::OnWake() {
    const MetaShopAssetService& assets = ServicesHub::Instance().AssetServices().MetaShop();
    Initialize(Need<MetaShopView>(*this).CameraAnchor(), assets.InstantiateMetaShopCameraBackground(), {0, 0, 10});
}

}  // namespace Tambrel
