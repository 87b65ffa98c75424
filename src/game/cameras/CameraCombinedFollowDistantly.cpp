#include "game/cameras/CameraCombinedFollowDistantly.h"

#include "engine/maths/Rotation.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/Format.h"
#include "engine/tweens/Tweens.h"
#include "framework/diagnostics/CustomDebug.h"
#include "game/cameras/CombinedFollowSteps.h"
#include "game/level/LevelAnchors.h"
#include "game/level/LevelController.h"
#include "game/shooting/ShootingGalleryController.h"
#include "game/shooting/targets/behaviours/DefaultTargetBehaviour.h"
#include "services/ServicesHub.h"
#include "services/levels/ILevelService.h"
#include "services/scoring/IShootingService.h"
#include "services/time/TimeService.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(CameraCombinedFollowDistantly);

void CameraCombinedFollowDistantly::Initialize(const Matrix4& cannonToCamera,
                                               std::vector<CameraFollowDistantlyConfig> configs) {
    targetToShotCameraMatrix = cannonToCamera;
    cameraConfigs = std::move(configs);
}

void CameraCombinedFollowDistantly::SetTarget(Transform& newTarget) {
    CameraMotionBase::SetTarget(newTarget);
    previousTargetPosition = newTarget.Position();
    ServicesHub& hub = ServicesHub::Instance();
    const TargetsInfo& targets = hub.LevelService().ActiveLevel()->ShootingGalleryController().TargetsInfo();
    flightDistance = CalcFinalTargetDistance(targets.Targets(), hub.ShootingService().Damage());
    stepEnumerator = CreateStepsEnumerator();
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

// The steps are made when they are due: only then is it known how much of the way is left for them.
CameraCombinedFollowDistantly::StepEnumerator CameraCombinedFollowDistantly::CreateStepsEnumerator() {
    return [this, next = size_t{0}, share = 0.0f]() mutable -> std::shared_ptr<ICombinedFollowStep> {
        LocalCombinedFollowData data{Shot(), &Pose(), targetToShotCameraMatrix};
        if (next == cameraConfigs.size()) return std::make_shared<LocalCombinedFollowFixStep>(data);

        const size_t place = next++;
        data.positionOffset = cameraConfigs[place].InitialOffset;
        data.rotationEulerOffset = cameraConfigs[place].InitialRotationOffset;
        if (place == 0) {
            constexpr float firstSwingSeconds = 0.2f;
            initialTimeStep = std::make_shared<LocalCombinedFollowTimeStep>(data, firstSwingSeconds);
            return initialTimeStep;
        }
        if (place == 1) share = (flightDistance - targetDistancePassed) / static_cast<float>(cameraConfigs.size() - 1);
        const auto step = std::make_shared<LocalCombinedFollowDistanceStep>(data);
        step->InitializeDistanceToFollow(share);
        return step;
    };
}

void CameraCombinedFollowDistantly::GoToNextStepIfNeeded() {
    if (activeStep && !activeStep->IsFinished()) return;
    activeStep = stepEnumerator();
    activeStep->PrepareRun();
}

void CameraCombinedFollowDistantly::OnLateUpdate() {
    const Transform* shot = Shot();
    if (!shot) return;
    targetDistancePassed += glm::distance(previousTargetPosition, shot->Position());
    previousTargetPosition = shot->Position();

    if (!activeStep) GoToNextStepIfNeeded();
    activeStep->Update(ServicesHub::Instance().TimeService().DeltaTime());
    Pose().SetPositionAndRotation(activeStep->GetPosition(), activeStep->GetRotation());
    GoToNextStepIfNeeded();  // at once: the next step begins with this pose, before the shot flies on
}

void CameraCombinedFollowDistantly::OnFinish(const Transform& shot) {
    Tweens::Kill(Pose());
    const Vector3 place = shot.Position() + shot.VectorToWorld(cameraConfigs.back().EndTargetOffset);
    // After a short shot the cannon's back would hide what went wrong. It is there again when it is loaded.
    Transform& cannon = ServicesHub::Instance().LevelService().ActiveLevel()->GetAnchors().CannonRotateYawRoot();
    if (cannon.PointToLocal(place).z < 0) cannon.Owner().SetActive(false);
    ComeToRest(place, Tweens::For(Pose()).RotateTo(shot.Rotation(), restSeconds).Eased(Ease::Linear));
}

void CameraCombinedFollowDistantly::LogOffsets() const {
    if (!initialTimeStep || !HasShot()) return;
    const auto [position, rotation] = initialTimeStep->GetOffsets();
    CustomDebug::Log(Format("Position {0} Rotation {1}", OffsetText(position), OffsetText(ToAngles(rotation))));
}

}  // namespace Tambrel
