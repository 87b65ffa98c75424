/*
 * Holds the camera's tuning as an asset: follow settings looked up by shooting gallery mode, the
 * shake used while grinding, and a background gradient. One dictionary gives a single config for a
 * mode, the other a list of them.
 */
#pragma once
#include "engine/resources/Asset.h"
#include "game/flow/cameras/CameraFollowDistantlyConfig.h"
#include "game/flow/cameras/ShootingGalleryCameraMode.h"

namespace Tambrel {

// How the camera trembles while the toy is ground.
struct GrindingShake {
    static void Describe(Engine::Describer<GrindingShake>& type);
    float Duration = 0.3f;
    float Amplitude = 0.04f;
    int Vibrato = 20;
    int StopFramesDelay = 6;
};

class CameraData final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<CameraData>& type);

    Engine::Dictionary<ShootingGalleryCameraMode, CameraFollowDistantlyConfig> configs;
    Engine::Dictionary<ShootingGalleryCameraMode, std::vector<CameraFollowDistantlyConfig>> combinedConfigs;
    // The type is written with its namespace because the field has the same name and would
    // otherwise hide it inside the class.
    Tambrel::GrindingShake GrindingShake;
    Engine::Gradient funFairBackgroundGradient;

    // An error for a mode that isn't there.
    const CameraFollowDistantlyConfig& GetFollowDistantlyConfig(ShootingGalleryCameraMode mode) const;
    const std::vector<CameraFollowDistantlyConfig>& GetFollowDistantlyCombinedConfig(
        ShootingGalleryCameraMode mode) const;
};

}  // namespace Tambrel
