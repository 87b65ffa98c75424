#pragma once
#include "engine/core/Dictionary.h"
#include "engine/scene/Component.h"
#include "services/scoring/LevelScore.h"

namespace Tambrel {

// Where shots hit a boss: on rings round its weak spot, the narrower the better the aim.
class BossTargetAimZones final : public Engine::Component {
public:
    static void Describe(Engine::Describer<BossTargetAimZones>& type);

    // In the world, at this angle on the zone's ring. An error for a zone without a ring.
    Engine::Vector3 GetPoint(AimZone zone, float angleDeg) const;
    static bool AreRadiusesValid(const Engine::Dictionary<AimZone, float>& radiuses);  // each zone has one
    const Engine::Dictionary<AimZone, float>& Radiuses() const { return radiuses; }

private:
    Engine::Ref<Engine::Transform> centerAnchor;  // the rings lie in its XY plane
    Engine::Dictionary<AimZone, float> radiuses;
};

}  // namespace Tambrel
