#pragma once
#include "game/cameras/CameraMotionBase.h"
#include "services/data/CameraData.h"

#include <functional>
#include <memory>
#include <vector>

namespace Tambrel {

class ICombinedFollowStep;
class LocalCombinedFollowTimeStep;
class TargetDef;

// Flies along with the shot. It swings from the cannon to the first place beside the shot; the other places share what
// is left of the way. At the last one it stays until the shot has ended.
class CameraCombinedFollowDistantly final : public CameraMotionBase {
public:
    static void Describe(Engine::Describer<CameraCombinedFollowDistantly>& type) { type.Base<CameraMotionBase>(); }

    // `cannonToCamera` is the view before the shot as the muzzle sees it. The places are counted from there.
    void Initialize(const Engine::Matrix4& cannonToCamera, std::vector<CameraFollowDistantlyConfig> configs);

    void SetTarget(Engine::Transform& newTarget) override;
    void LogOffsets() const;  // for designers: the offsets of a place where the camera is now

    // How far a shot that can do this damage will come: to the first target that withstands it, or to the last one.
    static float CalcFinalTargetDistance(const std::vector<Engine::Ref<TargetDef>>& targets, float totalDamage);

private:
    using StepEnumerator = std::function<std::shared_ptr<ICombinedFollowStep>()>;  // each call makes the next step

    void OnLateUpdate() override;
    void OnFinish(const Engine::Transform& shot) override;

    StepEnumerator CreateStepsEnumerator();
    void GoToNextStepIfNeeded();

    Engine::Matrix4 targetToShotCameraMatrix{1};
    std::vector<CameraFollowDistantlyConfig> cameraConfigs;  // one for each place

    StepEnumerator stepEnumerator;
    std::shared_ptr<ICombinedFollowStep> activeStep;
    std::shared_ptr<LocalCombinedFollowTimeStep> initialTimeStep;

    Engine::Vector3 previousTargetPosition{0};
    float flightDistance = 0;  // that the shot is expected to fly
    float targetDistancePassed = 0;
};

}  // namespace Tambrel
