#include "services/data/GrindablesData.h"

#include "engine/resources/Resources.h"
#include "services/abtests/AbTestData.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

void GrindableAssetData::Describe(Describer<GrindableAssetData>& type) {
    type.Base<DataAsset>();
    type.Field("grindableType", &GrindableAssetData::grindableType);
    type.Field("sliceMaterial", &GrindableAssetData::sliceMaterial);
    type.Field("partsVfxPath", &GrindableAssetData::partsVfxPath);
    type.Field("shouldPlaySparksAndSmokeVfx", &GrindableAssetData::shouldPlaySparksAndSmokeVfx);
    type.Field("grindLimitHeightRatio", &GrindableAssetData::grindLimitHeightRatio);
    type.Field("volumeToCut", &GrindableAssetData::volumeToCut);
    type.Field("manualVolumeToSave", &GrindableAssetData::manualVolumeToSave);
    type.Field("autoRotateAndTiltVolumeToSave", &GrindableAssetData::autoRotateAndTiltVolumeToSave);
    type.Field("autoLaunchProgress", &GrindableAssetData::autoLaunchProgress);
    type.Field("manualMaxAttackAngle", &GrindableAssetData::manualMaxAttackAngle);
    type.Field("autoAttackAngleLimit", &GrindableAssetData::autoAttackAngleLimit);
    type.Field("hintPower", &GrindableAssetData::hintPower);
    type.Field("hintSafeArea", &GrindableAssetData::hintSafeArea);
    type.Field("limitLineUpperBlinkColor", &GrindableAssetData::limitLineUpperBlinkColor);
    type.Field("hasCustomLimitLineColor", &GrindableAssetData::hasCustomLimitLineColor);
    type.Field("customLimitLineColor", &GrindableAssetData::customLimitLineColor);
}
ENGINE_REGISTER(GrindableAssetData);

void GrindablesData::Describe(Describer<GrindablesData>& type) {
    type.Base<DataAsset>();
    type.Field("order", &GrindablesData::order);
    type.Field("grindableAssetDataPaths", &GrindablesData::grindableAssetDataPaths);
    type.Field("controlSensitivity", &GrindablesData::controlSensitivity);
    type.Field("hintPowerByAngleDiff", &GrindablesData::hintPowerByAngleDiff);
    type.Field("autoRotateAndTiltAutoLaunchToleranceAngleDeg",
               &GrindablesData::autoRotateAndTiltAutoLaunchToleranceAngleDeg);
    type.Field("grinderCutOffset", &GrindablesData::grinderCutOffset);
    type.Field("grinderIdleOffset", &GrindablesData::grinderIdleOffset);
    type.Field("limitLineWidth", &GrindablesData::limitLineWidth);
    type.Field("limitLineColor", &GrindablesData::limitLineColor);
    type.Field("limitBlinkColor", &GrindablesData::limitBlinkColor);
    type.Field("limitLineUpperBlinkSpeed", &GrindablesData::limitLineUpperBlinkSpeed);
}
ENGINE_REGISTER(GrindablesData);

float GrindablesData::ControlSensitivity() const {
    return controlSensitivity * AbTestData::Instance().controlSensitivityMultiplier;
}

float GrindablesData::GetHintPower(float angleDifference) const {
    return std::clamp(hintPowerByAngleDiff.At(angleDifference), 0.0f, 1.0f);
}

std::shared_ptr<const GrindableAssetData> GrindablesData::Get(GrindableType type) const {
    if (const std::string* path = grindableAssetDataPaths.Find(type)) {
        if (auto data = Resources::Load<GrindableAssetData>(*path)) return data;
    }
    throw KeyMissing("The toy " + NameOf(type) + " has no data. See grindableAssetDataPaths in " + Path() + ".");
}

}  // namespace Tambrel
