/*
 * Describes the data of single toys and the settings they share, and works out the values that
 * need more than a field. A toy is reached by its type: the shared data holds a path for each
 * type, and the toy's own asset is loaded from that path when asked for.
 */
#include "services/data/GrindablesData.h"

#include "engine/resources/Resources.h"
#include "services/abtests/AbTestData.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

void GrindableAssetData::Describe(Describer<GrindableAssetData>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(GrindableAssetData, grindableType, sliceMaterial, partsVfxPath, shouldPlaySparksAndSmokeVfx,
                  grindLimitHeightRatio, volumeToCut, manualVolumeToSave, autoRotateAndTiltVolumeToSave,
                  autoLaunchProgress, manualMaxAttackAngle, autoAttackAngleLimit, hintPower, hintSafeArea,
                  limitLineUpperBlinkColor, hasCustomLimitLineColor, customLimitLineColor);
}
ENGINE_REGISTER(GrindableAssetData);

void GrindablesData::Describe(Describer<GrindablesData>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(GrindablesData, order, grindableAssetDataPaths, controlSensitivity, hintPowerByAngleDiff,
                  autoRotateAndTiltAutoLaunchToleranceAngleDeg, grinderCutOffset, grinderIdleOffset, limitLineWidth,
                  limitLineColor, limitBlinkColor, limitLineUpperBlinkSpeed);
}
ENGINE_REGISTER(GrindablesData);

float GrindablesData::ControlSensitivity() const {
    // The multiplier is read at each call and the field stays as it was, so repeated calls don't
    // add up.
    return controlSensitivity * AbTestData::Instance().controlSensitivityMultiplier;
}

float GrindablesData::GetHintPower(float angleDifference) const {
    // The curve may run past its ends' values between keys or be drawn too high; a value of 1.3
    // gives 1 and -0.2 gives 0.
    return std::clamp(hintPowerByAngleDiff.At(angleDifference), 0.0f, 1.0f);
}

std::shared_ptr<const GrindableAssetData> GrindablesData::Get(GrindableType type) const {
    // A type without a path and a load that gives null both end at the throw below, so a caller
    // never gets a null pointer back.
    if (const std::string* path = grindableAssetDataPaths.Find(type)) {
        if (auto data = Resources::Load<GrindableAssetData>(*path)) return data;
    }
    throw KeyMissing("The toy " + NameOf(type) + " has no data. See grindableAssetDataPaths in " + Path() + ".");
}

}  // namespace Tambrel
