#pragma once
#include "engine/scene/Transform.h"

namespace Tambrel {

// Where a camera stands and looks, in the world.
struct CameraAnchorInfo {
    Engine::Vector3 position{0};
    Engine::Quaternion rotation{1, 0, 0, 0};

    static CameraAnchorInfo CreateWithTransform(const Engine::Transform& pose) {
        return {pose.Position(), pose.Rotation()};
    }
    void ApplyToTransform(Engine::Transform& pose) const { pose.SetPositionAndRotation(position, rotation); }
    static void Describe(Engine::Describer<CameraAnchorInfo>& type) {
        ENGINE_FIELDS(CameraAnchorInfo, position, rotation);
    }
};

}  // namespace Tambrel
