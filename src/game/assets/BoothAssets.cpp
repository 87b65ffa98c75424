/*
 * Builds the meta shop and the power meter room from their templates, along with the backdrops for
 * the camera. The camera controllers are added in code, so making a room is enough to bring the
 * camera there.
 */
#include "game/assets/BoothAssets.h"

#include "game/cameras/BackdropCameraControllers.h"
#include "game/prizes/PowerMeterController.h"
#include "game/sounds/ScreenSounds.h"
#include "services/assets/CopyOfTemplate.h"
#include "services/assets/Paths.h"
#include "ui/screens/metashop/MetaShopView.h"

using namespace Engine;

namespace Tambrel {

MetaShopView& MetaShopAssetService::InstantiateMetaShopView(Transform* parent) const {
    auto& view = CopyOfTemplate<MetaShopView>(Paths::MetaShop::Main, parent);
    // It has to come after the copy: as it wakes, the controller looks for the view to get the
    // camera's anchor, and then asks this service for the backdrop.
    view.Owner().Add<MetaShopCameraController>();
    return view;
}

// It is made without a parent, because the camera controller hangs it under the camera itself.
SceneObject& MetaShopAssetService::InstantiateMetaShopCameraBackground() const {
    return CopyOfTemplate(Paths::MetaShop::CameraBackground, nullptr);
}

PowerMeterRoomController& PowerMeterAssetService::InstantiatePowerMeter(Transform* parent) const {
    auto& room = CopyOfTemplate<PowerMeterRoomController>(Paths::PowerMeter::Room, parent);
    room.Owner().Add<PowerMeterCameraController>();
    room.Owner().Add<PowerMeterSoundsController>();
    return room;
}

SceneObject& PowerMeterAssetService::InstantiateCameraBackground() const {
    return CopyOfTemplate(Paths::PowerMeter::CameraBackground, nullptr);
}

}  // namespace Tambrel
