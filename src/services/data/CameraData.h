#pragma once
#include "engine/resources/Asset.h"
#include "services/data/CameraFollowDistantlyConfig.h"
#include "services/levels/ShootingGalleryCameraMode.h"

namespace Tambrel {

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
