#pragma once
#include "engine/scene/Component.h"
#include "engine/tweens/Tween.h"

#include <vector>

namespace Kit {

// How a location looks until it opens: bare ground, and a sign that floats above it.
class LockVisual : public Engine::Component {
public:
    static void Describe(Engine::Describer<LockVisual>& type);

    void SetLockedImmediately(bool isLocked);
    // The sign flies up to the player and vanishes; then the ground changes. The caller may append to it.
    Engine::Sequence UnlockAnimated();

    void SetTerrainActive(bool active);
    void SetStaticRootsActive(bool active);

protected:
    void OnWake() override;
    virtual const Engine::Transform& CameraRig() const = 0;
    virtual Engine::SceneObject& CreateUnlockVfx() = 0;  // below this object

private:
    void ShowLocked(bool isLocked);

    // Set in the template
    Engine::Ref<Engine::Transform> buildingIconTransform;
    Engine::Ref<Engine::SceneObject> terrainRoot;  // may be missing
    std::vector<Engine::Ref<Engine::SceneObject>> earthStaticRoots;

    Engine::Vector3 savedBuildingIconLocalPosition{0};
    Engine::Quaternion savedBuildingIconLocalRotation{1, 0, 0, 0};
};

}  // namespace Kit
