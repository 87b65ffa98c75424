#include "game/shooting/targets/boss/BossTargetAimZones.h"

#include "engine/resources/ContentCheck.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>
#include <cmath>

using namespace Engine;

namespace Tambrel {

void BossTargetAimZones::Describe(Describer<BossTargetAimZones>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(BossTargetAimZones, centerAnchor, radiuses);
}
ENGINE_REGISTER(BossTargetAimZones);

Vector3 BossTargetAimZones::GetPoint(AimZone zone, float angleDeg) const {
    const float angle = glm::radians(angleDeg);
    return centerAnchor->PointToWorld(Vector3(std::cos(angle), std::sin(angle), 0) * radiuses.At(zone));
}

bool BossTargetAimZones::AreRadiusesValid(const Dictionary<AimZone, float>& radiuses) {
    return std::ranges::all_of(ValuesOf<AimZone>(),
                               [&](AimZone zone) { return zone == AimZone::None || radiuses.Contains(zone); });
}

// A zone without a ring would leave the player with a shot that never flies.
static const bool isChecked = ContentCheck::AddVitalRule([](const Asset& asset, const ContentCheck::Report& report) {
    const auto* target = dynamic_cast<const Template*>(&asset);
    const auto* zones = target ? target->Root().GetBelow<BossTargetAimZones>(true) : nullptr;
    if (zones && !BossTargetAimZones::AreRadiusesValid(zones->Radiuses())) {
        report(zones->Name(), "radiuses", "Each zone from Green to Yellow3 needs one.");
    }
});

}  // namespace Tambrel
