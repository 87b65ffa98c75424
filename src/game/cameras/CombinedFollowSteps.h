#pragma once
#include "engine/scene/Transform.h"

#include <utility>

namespace Tambrel {

// A place for the camera as a moving target sees it: a pose to count from, and how far from that it is.
struct LocalCombinedFollowData {
    Engine::Ref<Engine::Transform> targetTransform, cameraTransform;
    Engine::Matrix4 referenceTargetToCameraMatrix{1};
    Engine::Vector3 positionOffset{0};
    Engine::Vector3 rotationEulerOffset{0};  // degrees, about the target's axes
};

// The camera's way to such a place. It is straight as the target sees it, so the target carries it along.
class LocalCombinedFollowEvaluator {
public:
    explicit LocalCombinedFollowEvaluator(const LocalCombinedFollowData& followData) : followData(followData) {}

    void PrepareRun() { startRunTargetToCameraMatrix = GetTargetToCameraMatrix(); }  // the way begins where it is now

    // In the world. The ratio is 0 at the beginning of the way and 1 at the place.
    Engine::Vector3 GetPosition(float passRatio) const;
    Engine::Quaternion GetRotation(float passRatio) const;

    // Where the camera is now: counted from the reference, and as the target sees it.
    std::pair<Engine::Vector3, Engine::Quaternion> GetReferenceOffsets() const;
    Engine::Matrix4 GetTargetToCameraMatrix() const;

    // From a transform's own space into the world's, and back.
    static Engine::Quaternion TransformRotation(const Engine::Transform& transform, const Engine::Quaternion& local);
    static Engine::Quaternion InverseTransformRotation(const Engine::Transform& transform,
                                                       const Engine::Quaternion& world);

    static Engine::Vector3 ExtractPosition(const Engine::Matrix4& pose) { return pose[3]; }
    static Engine::Quaternion ExtractRotation(const Engine::Matrix4& pose);

private:
    LocalCombinedFollowData followData;
    Engine::Matrix4 startRunTargetToCameraMatrix{1};
};

// One stretch of the camera's flight beside a shot.
class ICombinedFollowStep {
public:
    virtual ~ICombinedFollowStep() = default;

    virtual void PrepareRun() = 0;  // when its turn comes
    virtual void Update(float deltaTime) = 0;
    virtual Engine::Vector3 GetPosition() const = 0;  // for the camera, in the world
    virtual Engine::Quaternion GetRotation() const = 0;
    virtual bool IsFinished() const = 0;
};

// Goes to one place. Subclasses know how much of the way is done.
class LocalCombinedFollowPassRatioStepBase : public ICombinedFollowStep {
public:
    explicit LocalCombinedFollowPassRatioStepBase(const LocalCombinedFollowData& data) : followEvaluator(data) {}

    void PrepareRun() override { followEvaluator.PrepareRun(); }
    Engine::Vector3 GetPosition() const override { return followEvaluator.GetPosition(GetClampedPassRatio()); }
    Engine::Quaternion GetRotation() const override { return followEvaluator.GetRotation(GetClampedPassRatio()); }
    bool IsFinished() const override { return GetClampedPassRatio() >= 1; }

    std::pair<Engine::Vector3, Engine::Quaternion> GetOffsets() const { return followEvaluator.GetReferenceOffsets(); }

private:
    virtual float GetPassRatio() const = 0;
    float GetClampedPassRatio() const;

    LocalCombinedFollowEvaluator followEvaluator;
};

// Is there after some seconds.
class LocalCombinedFollowTimeStep final : public LocalCombinedFollowPassRatioStepBase {
public:
    LocalCombinedFollowTimeStep(const LocalCombinedFollowData& data, float followTime)
        : LocalCombinedFollowPassRatioStepBase(data), followTime(followTime) {}

    void Update(float deltaTime) override { timeElapsed += deltaTime; }

private:
    float GetPassRatio() const override { return timeElapsed / followTime; }

    float followTime;
    float timeElapsed = 0;
};

// Is there when the shot has flown some way, whatever its speed.
class LocalCombinedFollowDistanceStep final : public LocalCombinedFollowPassRatioStepBase {
public:
    explicit LocalCombinedFollowDistanceStep(const LocalCombinedFollowData& data)
        : LocalCombinedFollowPassRatioStepBase(data), targetTransform(data.targetTransform) {}

    // Below 0 when the shot has come further than expected: then the camera stays beside it as it is.
    void InitializeDistanceToFollow(float distance) { distanceToFollow = distance; }

    void PrepareRun() override;
    void Update(float deltaTime) override;

private:
    float GetPassRatio() const override { return distanceToFollow == 0 ? 1 : distanceElapsed / distanceToFollow; }

    Engine::Ref<Engine::Transform> targetTransform;
    Engine::Vector3 previousTargetPosition{0};
    float distanceToFollow = 0, distanceElapsed = 0;
};

// Never sets out: the camera stays beside the shot as it is.
class LocalCombinedFollowFixStep final : public LocalCombinedFollowPassRatioStepBase {
public:
    using LocalCombinedFollowPassRatioStepBase::LocalCombinedFollowPassRatioStepBase;

    void Update(float) override {}

private:
    float GetPassRatio() const override { return 0; }
};

}  // namespace Tambrel
