#include "game/flow/cameras/CameraCombinedFollowDistantly.h"

#include "engine/maths/Rotation.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/Format.h"
#include "engine/tweens/Tweens.h"
#include "framework/diagnostics/CustomDebug.h"
#include "game/flow/levels/LevelController.h"
#include "game/meta/gallery/ShootingGalleryController.h"
#include "game/meta/targets/behaviours/DefaultTargetBehaviour.h"
#include "game/services/ServicesHub.h"
#include "game/services/levels/ILevelService.h"
#include "game/services/scoring/IShootingService.h"
#include "game/services/time/ITimeService.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(CameraCombinedFollowDistantly);

void CameraCombinedFollowDistantly::Initialize(const Matrix4& cannonToCamera,
                                               std::vector<CameraFollowDistantlyConfig> newPlaces) {
    beforeShot = {cannonToCamera[3], LookRotation(cannonToCamera[2], cannonToCamera[1])};
    places = std::move(newPlaces);
}

void CameraCombinedFollowDistantly::SetTarget(Transform& newTarget) {
    CameraMotionBase::SetTarget(newTarget);
    lastShotPosition = newTarget.Position();
    ServicesHub& hub = ServicesHub::Instance();
    const TargetsInfo& targets = hub.LevelService().ActiveLevel()->ShootingGalleryController().TargetsInfo();
    flightDistance = CalcFinalTargetDistance(targets.Targets(), hub.ShootingService().Damage());
    GoTo(0);
}

float CameraCombinedFollowDistantly::CalcFinalTargetDistance(const std::vector<Ref<TargetDef>>& targets,
                                                             float totalDamage) {
    float distance = 0;
    for (const Ref<TargetDef>& target : targets) {
        if (!target) continue;
        distance = target->DistanceFromStart();
        if (!target->GetBelow<DefaultTargetBehaviour>()) continue;  // nothing breaks there
        totalDamage -= target->Health();
        if (totalDamage < 0) break;
    }
    return distance;
}

CameraCombinedFollowDistantly::View CameraCombinedFollowDistantly::CurrentView() const {
    const Transform& shot = *Shot();
    return {shot.PointToLocal(Pose().Position()), glm::inverse(shot.Rotation()) * Pose().Rotation()};
}

void CameraCombinedFollowDistantly::GoTo(size_t newPlace) {
    place = newPlace;
    from = to = CurrentView();
    if (place == places.size()) return;
    const CameraFollowDistantlyConfig& config = places[place];
    to = {beforeShot.position + config.InitialOffset, FromAngles(config.InitialRotationOffset) * beforeShot.rotation};
    passed = 0;
    constexpr float firstSwingSeconds = 0.2f;
    if (place == 0) length = firstSwingSeconds;
    if (place == 1) length = (flightDistance - flown) / static_cast<float>(places.size() - 1);
}

void CameraCombinedFollowDistantly::OnLateUpdate() {
    const Transform* shot = Shot();
    if (!shot) return;
    const float step = glm::distance(lastShotPosition, shot->Position());
    lastShotPosition = shot->Position();
    flown += step;

    passed += place == 0 ? ServicesHub::Instance().TimeService().DeltaTime() : step;
    // The shot may be further than it was expected to come. Then the camera stays beside it as it is.
    const float share = length == 0 ? 1 : std::clamp(passed / length, 0.0f, 1.0f);
    Pose().SetPositionAndRotation(shot->PointToWorld(glm::mix(from.position, to.position, share)),
                                  shot->Rotation() * BlendNormalised(from.rotation, to.rotation, share));
    if (share == 1 && place < places.size()) GoTo(place + 1);
}

void CameraCombinedFollowDistantly::OnFinish(const Transform& shot) {
    Tweens::Kill(Pose());
    ComeToRest(shot.Position() + shot.VectorToWorld(places.back().EndTargetOffset),
               Tweens::For(Pose()).RotateTo(shot.Rotation(), restSeconds).Eased(Ease::Linear));
}

void CameraCombinedFollowDistantly::LogOffsets() const {
    if (!HasShot()) return;
    const View view = CurrentView();
    const Vector3 turn = ToAngles(view.rotation * glm::inverse(beforeShot.rotation));
    CustomDebug::Log(
        Format("Position {0} Rotation {1}", OffsetText(view.position - beforeShot.position), OffsetText(turn)));
}

}  // namespace Tambrel
