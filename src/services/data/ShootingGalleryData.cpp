/*
 * Describes the gallery's settings and turns them into the cannon's speed, the zone for a power
 * and the ticket progress for a zone.
 */
#include "services/data/ShootingGalleryData.h"

#include "services/abtests/AbTestData.h"

#include <algorithm>
#include <limits>

using namespace Engine;

namespace Tambrel {

void ShootingGalleryData::Describe(Describer<ShootingGalleryData>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(ShootingGalleryData, cannonShootVelocity, mortarMaxShootVelocity, aimZonesToAngleProgress,
                  aimZonesToTicketsRewardProgress, angleBarColors, shotShakeDuration, shotShakeAttackAngleLimit,
                  shotShakeVibrato, shotLeanAngle, distanceBetweenTargets, distanceBetweenTargetsVisual,
                  bossTargetDistance);
}
ENGINE_REGISTER(ShootingGalleryData);

float ShootingGalleryData::CannonShootVelocity() const {
    return cannonShootVelocity * AbTestData::Instance().cannonShotSpeedMultiplier;
}

AimZone ShootingGalleryData::GetAimZoneByPower(float power) const {
    AimZone zone = AimZone::Yellow3;
    // Starts at lowest() because min() is the smallest positive float and would shut out
    // thresholds of zero or less.
    float highest = std::numeric_limits<float>::lowest();
    for (const auto& [candidate, threshold] : aimZonesToAngleProgress) {
        // Keeps the highest threshold that the power reaches, whatever the dictionary's order.
        // With 0.2, 0.5 and 0.8, a power of 0.6 takes the zone at 0.5; below 0.2 it stays Yellow3.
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
