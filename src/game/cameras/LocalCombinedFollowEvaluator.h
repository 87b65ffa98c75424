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

}  // namespace Tambrel
