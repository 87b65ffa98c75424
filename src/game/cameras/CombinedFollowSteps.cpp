#include "game/cameras/CombinedFollowSteps.h"

#include "engine/maths/Rotation.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

Vector3 LocalCombinedFollowEvaluator::GetPosition(float passRatio) const {
    const Vector3 start = ExtractPosition(startRunTargetToCameraMatrix);
    const Vector3 goal = ExtractPosition(followData.referenceTargetToCameraMatrix) + followData.positionOffset;
    return followData.targetTransform->PointToWorld(glm::mix(start, goal, std::clamp(passRatio, 0.0f, 1.0f)));
}

Quaternion LocalCombinedFollowEvaluator::GetRotation(float passRatio) const {
    const Quaternion start = ExtractRotation(startRunTargetToCameraMatrix);
    const Quaternion goal =
        FromAngles(followData.rotationEulerOffset) * ExtractRotation(followData.referenceTargetToCameraMatrix);
    return TransformRotation(*followData.targetTransform, BlendNormalised(start, goal, passRatio));
}

std::pair<Vector3, Quaternion> LocalCombinedFollowEvaluator::GetReferenceOffsets() const {
    const Quaternion rotation =
        InverseTransformRotation(*followData.targetTransform, followData.cameraTransform->Rotation());
    const Matrix4& reference = followData.referenceTargetToCameraMatrix;
    return {ExtractPosition(GetTargetToCameraMatrix()) - ExtractPosition(reference),
            rotation * glm::inverse(ExtractRotation(reference))};
}

Matrix4 LocalCombinedFollowEvaluator::GetTargetToCameraMatrix() const {
    return followData.targetTransform->WorldToLocal() * followData.cameraTransform->LocalToWorld();
}

Quaternion LocalCombinedFollowEvaluator::TransformRotation(const Transform& transform, const Quaternion& local) {
    return transform.Rotation() * local;
}

Quaternion LocalCombinedFollowEvaluator::InverseTransformRotation(const Transform& transform, const Quaternion& world) {
    return glm::inverse(transform.Rotation()) * world;
}

Quaternion LocalCombinedFollowEvaluator::ExtractRotation(const Matrix4& pose) { return LookRotation(pose[2], pose[1]); }

float LocalCombinedFollowPassRatioStepBase::GetClampedPassRatio() const {
    return std::clamp(GetPassRatio(), 0.0f, 1.0f);
}

void LocalCombinedFollowDistanceStep::PrepareRun() {
    LocalCombinedFollowPassRatioStepBase::PrepareRun();
    previousTargetPosition = targetTransform->Position();
}

void LocalCombinedFollowDistanceStep::Update(float) {
    const Vector3 position = targetTransform->Position();
    distanceElapsed += glm::distance(std::exchange(previousTargetPosition, position), position);
}

}  // namespace Tambrel
