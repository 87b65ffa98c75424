#pragma once
#include "engine/resources/Asset.h"
#include "services/scoring/LevelScore.h"

namespace Tambrel {

class ShootingGalleryData final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<ShootingGalleryData>& type);

    // The cannon
    float cannonShootVelocity = 30;
    float mortarMaxShootVelocity = 60;
    Engine::Dictionary<AimZone, float> aimZonesToAngleProgress;          // from which power on each zone holds
    Engine::Dictionary<AimZone, float> aimZonesToTicketsRewardProgress;  // 0 to 1
    std::vector<Engine::Colour> angleBarColors;                          // the best first

    // The toy trembles after a bad hit
    float shotShakeDuration = 0.5f;
    float shotShakeAttackAngleLimit = 10;  // degrees
    int shotShakeVibrato = 10;
    float shotLeanAngle = 42;  // degrees, its end to the right; it stays so

    // Targets
    float distanceBetweenTargets = 8;
    float distanceBetweenTargetsVisual = 25;  // feet, as the signs say
    float bossTargetDistance = 30;

    float CannonShootVelocity() const;  // with the player's A/B value
    AimZone GetAimZoneByPower(float power) const;
    float GetTicketsRewardProgress(AimZone zone) const;
};

}  // namespace Tambrel
