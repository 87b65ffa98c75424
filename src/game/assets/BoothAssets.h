#pragma once
#include "engine/scene/SceneObject.h"
#include "services/assets/AssetServiceBase.h"

// The small places between two levels. Each takes the game's camera as soon as it is there.
namespace Tambrel {

class MetaShopView;
class PowerMeterRoomController;

class MetaShopAssetService : public AssetServiceBase {
public:
    MetaShopView& InstantiateMetaShopView(Engine::Transform* parent) const;
    Engine::SceneObject& InstantiateMetaShopCameraBackground() const;
};

class PowerMeterAssetService : public AssetServiceBase {
public:
    PowerMeterRoomController& InstantiatePowerMeter(Engine::Transform* parent) const;  // with its sounds
    Engine::SceneObject& InstantiateCameraBackground() const;
};

}  // namespace Tambrel
