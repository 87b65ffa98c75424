/*
 * Describes the camera's settings to the engine and looks them up by camera mode. A mode has one
 * follow configuration in the first table and a list of them in the second.
 */
#include "game/services/data/CameraData.h"

using namespace Engine;

namespace Tambrel {

// CameraData holds one of these as a field, so these keys are nested under its GrindingShake key.
void GrindingShake::Describe(Describer<GrindingShake>& type) {
    type.Field("Duration", &GrindingShake::Duration);
    type.Field("Amplitude", &GrindingShake::Amplitude);
    type.Field("Vibrato", &GrindingShake::Vibrato);
    type.Field("StopFramesDelay", &GrindingShake::StopFramesDelay);
}

void CameraData::Describe(Describer<CameraData>& type) {
    type.Base<DataAsset>();
    type.Field("configs", &CameraData::configs);
    type.Field("combinedConfigs", &CameraData::combinedConfigs);
    type.Field("GrindingShake", &CameraData::GrindingShake);
    type.Field("funFairBackgroundGradient", &CameraData::funFairBackgroundGradient);
}
ENGINE_REGISTER(CameraData);

// Returns a reference into the asset, so the asset must outlive its use.
const CameraFollowDistantlyConfig& CameraData::GetFollowDistantlyConfig(ShootingGalleryCameraMode mode) const {
    return configs.At(mode);
}

const std::vector<CameraFollowDistantlyConfig>& CameraData::GetFollowDistantlyCombinedConfig(
    ShootingGalleryCameraMode mode) const {
    return combinedConfigs.At(mode);
}

}  // namespace Tambrel
