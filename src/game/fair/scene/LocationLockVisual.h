#pragma once
#include "attractions/park/LockVisual.h"

namespace Tambrel {

class FunFairAssetService;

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

}  // namespace Tambrel
