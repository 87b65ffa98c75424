#pragma once
#include "engine/describe/Class.h"

namespace Tambrel {

// A place beside the flying shot. All of it is seen from the shot, whose forward is the way it flies; zero is the view
// of the cannon before the shot.
struct CameraFollowDistantlyConfig {
    static void Describe(Engine::Describer<CameraFollowDistantlyConfig>& type) {
        ENGINE_FIELDS(CameraFollowDistantlyConfig, InitialOffset, InitialRotationOffset, EndTargetOffset);
    }

    Engine::Vector3 InitialOffset{0};
    Engine::Vector3 InitialRotationOffset{0};  // degrees
    Engine::Vector3 EndTargetOffset{0};        // where it comes to rest, seen from the last target
};

}  // namespace Tambrel
