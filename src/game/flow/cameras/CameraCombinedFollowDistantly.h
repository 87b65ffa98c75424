#pragma once
#include "game/flow/cameras/CameraFollowDistantlyConfig.h"
#include "game/flow/cameras/CameraMotionBase.h"

#include <vector>

namespace Tambrel {

class TargetDef;

// Flies along with the shot. It swings from the cannon to the first place beside the shot; the other places share what
// is left of the way. At the last one it stays until the shot has ended.
class CameraCombinedFollowDistantly final : public CameraMotionBase {
public:
    static void Describe(Engine::Describer<CameraCombinedFollowDistantly>& type) { type.Base<CameraMotionBase>(); }

    // `cannonToCamera` is the view before the shot as the muzzle sees it. The places are counted from there.
    void Initialize(const Engine::Matrix4& cannonToCamera, std::vector<CameraFollowDistantlyConfig> newPlaces);

    void SetTarget(Engine::Transform& newTarget) override;
    void LogOffsets() const;  // for designers: the offsets of a place where the camera is now

    // How far a shot that can do this damage will come: to the first target that withstands it, or to the last one.
    static float CalcFinalTargetDistance(const std::vector<Engine::Ref<TargetDef>>& targets, float totalDamage);

private:
    // Where the camera is and looks, as the shot sees it.
    struct View {
        Engine::Vector3 position{0};
        Engine::Quaternion rotation{1, 0, 0, 0};
    };

    void OnLateUpdate() override;
    void OnFinish(const Engine::Transform& shot) override;

    void GoTo(size_t newPlace);
    View CurrentView() const;

    View beforeShot;
    std::vector<CameraFollowDistantlyConfig> places;

    size_t place = 0;  // where it goes, or after the last one, where it stays
    View from, to;
    float passed = 0, length = 0;  // of the way there: seconds to the first place, distances to the others

    Engine::Vector3 lastShotPosition{0};
    float flightDistance = 0;  // that the shot is expected to fly
    float flown = 0;
};

}  // namespace Tambrel
