#include "services/data/ShootingGalleryData.h"

#include "services/abtests/AbTestData.h"

#include <algorithm>
#include <limits>

using namespace Engine;

namespace Tambrel {

void ShootingGalleryData::Describe(Describer<ShootingGalleryData>& type) {
    type.Base<DataAsset>();
    type.Field("cannonShootVelocity", &ShootingGalleryData::cannonShootVelocity);
    type.Field("mortarMaxShootVelocity", &ShootingGalleryData::mortarMaxShootVelocity);
    type.Field("aimZonesToAngleProgress", &ShootingGalleryData::aimZonesToAngleProgress);
    type.Field("aimZonesToTicketsRewardProgress", &ShootingGalleryData::aimZonesToTicketsRewardProgress);
    type.Field("angleBarColors", &ShootingGalleryData::angleBarColors);
    type.Field("shotShakeDuration", &ShootingGalleryData::shotShakeDuration);
    type.Field("shotShakeAttackAngleLimit", &ShootingGalleryData::shotShakeAttackAngleLimit);
    type.Field("shotShakeVibrato", &ShootingGalleryData::shotShakeVibrato);
    type.Field("distanceBetweenTargets", &ShootingGalleryData::distanceBetweenTargets);
    type.Field("distanceBetweenTargetsVisual", &ShootingGalleryData::distanceBetweenTargetsVisual);
    type.Field("bossTargetDistance", &ShootingGalleryData::bossTargetDistance);
}
ENGINE_REGISTER(ShootingGalleryData);

float ShootingGalleryData::CannonShootVelocity() const {
    return cannonShootVelocity * AbTestData::Instance().cannonShotSpeedMultiplier;
}

AimZone ShootingGalleryData::GetAimZoneByPower(float power) const {
    AimZone zone = AimZone::Yellow3;
    float highest = std::numeric_limits<float>::lowest();
    for (const auto& [candidate, threshold] : aimZonesToAngleProgress) {
        if (threshold > highest && power >= threshold) {
            highest = threshold;
            zone = candidate;
        }
    }
    return zone;
}

float ShootingGalleryData::GetTicketsRewardProgress(AimZone zone) const {
    return std::clamp(aimZonesToTicketsRewardProgress.At(zone), 0.0f, 1.0f);
}

}  // namespace Tambrel
