#pragma once
#include "engine/describe/Class.h"
#include "engine/resources/Asset.h"
#include "services/levels/LevelInfo.h"

namespace Tambrel {

// A place beside the flying shot. All of it is seen from the shot, whose forward is the way it flies; zero is the view
// of the cannon before the shot.
struct CameraFollowDistantlyConfig {
    static void Describe(Engine::Describer<CameraFollowDistantlyConfig>& type) {
        ENGINE_FIELDS(CameraFollowDistantlyConfig, InitialOffset, InitialRotationOffset, EndTargetOffset);
    }

    Engine::Vector3 InitialOffset{0};
    Engine::Vector3 InitialRotationOffset{0};  // degrees
    // Where it comes to rest: behind the toy, on the side from which its lean shows what was ground.
    Engine::Vector3 EndTargetOffset{1.8f, 1.7f, -12};
};

struct CameraShake {
    static void Describe(Engine::Describer<CameraShake>& type);
    float Duration = 0;
    float Amplitude = 0;
    int Vibrato = 0;
};

// How the camera trembles while the toy is ground.
struct GrindingShake : CameraShake {
    static void Describe(Engine::Describer<GrindingShake>& type);
    int StopFramesDelay = 6;
};

class CameraData final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<CameraData>& type);

    Engine::Dictionary<ShootingGalleryCameraMode, CameraFollowDistantlyConfig> configs;
    Engine::Dictionary<ShootingGalleryCameraMode, std::vector<CameraFollowDistantlyConfig>> combinedConfigs;
    Tambrel::GrindingShake GrindingShake;
    CameraShake blowShake;  // when a shot leaves, hits or ends
    Engine::Gradient funFairBackgroundGradient;

    // An error for a mode that isn't there.
    const CameraFollowDistantlyConfig& GetFollowDistantlyConfig(ShootingGalleryCameraMode mode) const;
    const std::vector<CameraFollowDistantlyConfig>& GetFollowDistantlyCombinedConfig(
        ShootingGalleryCameraMode mode) const;
};

}  // namespace Tambrel
