#pragma once
#include "attractions/park/LocationBase.h"
#include "attractions/park/LockVisual.h"
#include "game/fair/scene/ItemGroup.h"

namespace Tambrel {

class FunFairAssetService;
class IGameEventService;

// Beside the controller of a location that begins locked.
class LocationLockVisual final : public Kit::LockVisual {
public:
    static void Describe(Engine::Describer<LocationLockVisual>& type) { type.Base<LockVisual>(); }

private:
    void OnWake() override;
    const Engine::Transform& CameraRig() const override;
    Engine::SceneObject& CreateUnlockVfx() override;

    const FunFairAssetService* funFairAssetService = nullptr;
};

// The game's own; the kit's is in kit_templates/builder/scene/.
// One island of the fun fair, with its rides and decorations.
class LocationController final : public Kit::LocationBase<ItemGroup> {
public:
    static void Describe(Engine::Describer<LocationController>& type) { type.Base<LocationBase>(); }

    LocationLockVisual* GetLockVisual() const;  // null for one that is never locked
    static std::vector<std::string> GetAllLocationIds();

private:
    void OnWake() override;
    void OnEnable() override;

    IGameEventService* gameEventService = nullptr;
};

}  // namespace Tambrel
