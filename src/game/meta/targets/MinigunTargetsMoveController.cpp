/*
 * Moves a minigun level's targets sideways like a belt. SetTargets pairs each target with a stick,
 * and the updates then advance one shared offset from which PlaceTargets works out the position of
 * every stick. As places follow from index and offset alone, the spacing stays even and no error
 * builds up between sticks.
 */
#include "game/meta/targets/MinigunTargetsMoveController.h"

#include "engine/scene/SceneObject.h"
#include "game/meta/targets/TargetsInfo.h"
#include "game/services/ServicesHub.h"
#include "game/services/assets/CopyOfTemplate.h"
#include "game/services/assets/Paths.h"
#include "game/services/data/levels/LevelAssets.h"
#include "game/services/overrides/IUaService.h"
#include "game/services/time/ITimeService.h"

#include <cmath>

using namespace Engine;

namespace Tambrel {

namespace {

// Rounding down brings negative values into range too: with a length of 6, both 7 and -5 give 1.
// The length must not be zero.
float Wrap(float value, float length) { return value - std::floor(value / length) * length; }

}  // namespace

void MinigunTargetsMoveController::SetTargets(const TargetsInfo& targets, const MinigunLevelAssetData& data) {
    levelData = &data;
    for (const Ref<TargetDef>& target : targets.Targets()) {
        // The stick shares the target's parent, so local positions can be copied between the two.
        Transform& stick = CopyOfTemplate(Paths::Targets::Stick, target->Pose().Parent()).Pose();
        stick.SetLocalPosition(target->Pose().LocalPosition());
        liveTargets.push_back({target, &stick});
    }
    PlaceTargets();
}

float MinigunTargetsMoveController::GetSpeed() const {
    // An override from the service wins over the level's own speed, and it is asked for again on
    // each update.
    return ServicesHub::Instance().UaService().Levels().TrySpeedMinigunTargets().value_or(
        levelData->minigunTargetsSpeed);
}

void MinigunTargetsMoveController::OnUpdate() {
    // Also covers the time before SetTargets, when levelData is still null.
    if (liveTargets.empty()) return;
    const float width = levelData->stepBetweenTargets * static_cast<float>(liveTargets.size());
    travelled = Wrap(travelled + GetSpeed() * ServicesHub::Instance().TimeService().DeltaTime(), width);
    PlaceTargets();
}

void MinigunTargetsMoveController::PlaceTargets() {
    const float step = levelData->stepBetweenTargets;
    const float width = step * static_cast<float>(liveTargets.size());
    for (size_t i = 0; i < liveTargets.size(); ++i) {
        const auto& [target, stick] = liveTargets[i];
        // Centres the row on 0. Three targets 2 apart make a width of 6 and start at -3, -1 and 1;
        // after travelling 5 they are at 2, -2 and 0.
        const float x = Wrap(static_cast<float>(i) * step + travelled, width) - width / 2;
        const Vector3& place = stick->LocalPosition();
        stick->SetLocalPosition({x, place.y, place.z});
        if (target && target->Health() > 0) target->Pose().SetLocalPosition(stick->LocalPosition());
    }
}

}  // namespace Tambrel
