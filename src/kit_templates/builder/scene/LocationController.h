#pragma once
#include "attractions/park/LocationBase.h"
#include "kit_templates/builder/scene/ItemGroup.h"

namespace Kit::Builder {

// Beside the controller of a location that begins locked.
class LocationLockVisual final : public LockVisual {
public:
    static void Describe(Engine::Describer<LocationLockVisual>& type) { type.Base<LockVisual>(); }

private:
    const Engine::Transform& CameraRig() const override;
    Engine::SceneObject& CreateUnlockVfx() override;
};

// The kit's; the game's own is in game/fair/scene/.
// One of the data's locations in the park.
class LocationController final : public LocationBase<ItemGroup> {
public:
    static void Describe(Engine::Describer<LocationController>& type) { type.Base<LocationBase>(); }

    LocationLockVisual* GetLockVisual() const { return Get<LocationLockVisual>(); }  // null when it has none
    static std::vector<std::string> GetAllLocationIds();

private:
    void OnWake() override;
    void OnEnable() override;
};

}  // namespace Kit::Builder
