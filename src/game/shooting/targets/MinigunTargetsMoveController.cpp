#include "game/shooting/targets/MinigunTargetsMoveController.h"

#include "engine/scene/SceneObject.h"
#include "game/shooting/targets/TargetsInfo.h"
#include "services/ServicesHub.h"
#include "services/assets/CopyOfTemplate.h"
#include "services/assets/Paths.h"
#include "services/data/levels/LevelAssets.h"
#include "services/overrides/IUaService.h"
#include "services/time/TimeService.h"

#include <cmath>

using namespace Engine;

namespace Tambrel {

void MinigunTargetsMoveController::SetTargets(const TargetsInfo& targets, const MinigunLevelAssetData& data) {
    levelData = &data;
    maxPositionX = data.stepBetweenTargets * static_cast<float>(targets.Targets().size()) / 2;
    minPositionX = -maxPositionX;
    for (float x = minPositionX; const Ref<TargetDef>& target : targets.Targets()) {
        const Vector3 place = target->Pose().LocalPosition();
        liveTargets.push_back({target, &CopyOfTemplate(Paths::Targets::Stick, target->Pose().Parent()).Pose()});
        liveTargets.back().SetPosition({x, place.y, place.z});
        x += data.stepBetweenTargets;
    }
}

float MinigunTargetsMoveController::GetSpeed() const {
    return ServicesHub::Instance().UaService().Levels().TrySpeedMinigunTargets().value_or(
        levelData->minigunTargetsSpeed);
}

bool MinigunTargetsMoveController::CheckTargetsOnCorner(float positionX, float speed) const {
    return speed < 0 ? positionX < minPositionX : positionX > maxPositionX;
}

// What passes one end comes back by the belt's whole width, so the gaps stay even.
void MinigunTargetsMoveController::OnUpdate() {
    if (liveTargets.empty()) return;
    const float speed = GetSpeed(), width = maxPositionX - minPositionX;
    const float step = speed * ServicesHub::Instance().TimeService().DeltaTime();
    for (const LiveTarget& target : liveTargets) {
        Vector3 place = target.Position();
        place.x += step;
        if (CheckTargetsOnCorner(place.x, speed)) place.x -= std::floor((place.x - minPositionX) / width) * width;
        target.SetPosition(place);
    }
}

void MinigunTargetsMoveController::LiveTarget::SetPosition(const Vector3& position) const {
    targetStick->SetLocalPosition(position);
    if (targetDef && targetDef->Health() > 0) targetDef->Pose().SetLocalPosition(position);
}

}  // namespace Tambrel
