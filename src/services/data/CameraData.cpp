#include "services/data/CameraData.h"

using namespace Engine;

namespace Tambrel {

void CameraShake::Describe(Describer<CameraShake>& type) {
    type.Field("duration", &CameraShake::Duration);
    type.Field("amplitude", &CameraShake::Amplitude);
    type.Field("vibrato", &CameraShake::Vibrato);
}

void GrindingShake::Describe(Describer<GrindingShake>& type) {
    type.Base<CameraShake>();
    type.Field("stopFramesDelay", &GrindingShake::StopFramesDelay);
}

void CameraData::Describe(Describer<CameraData>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(CameraData, configs, combinedConfigs);
    type.Field("grindingShake", &CameraData::GrindingShake);
    ENGINE_FIELDS(CameraData, blowShake, funFairBackgroundGradient);
}
ENGINE_REGISTER(CameraData);

const CameraFollowDistantlyConfig& CameraData::GetFollowDistantlyConfig(ShootingGalleryCameraMode mode) const {
    return configs.At(mode);
}

const std::vector<CameraFollowDistantlyConfig>& CameraData::GetFollowDistantlyCombinedConfig(
    ShootingGalleryCameraMode mode) const {
    return combinedConfigs.At(mode);
}

}  // namespace Tambrel
