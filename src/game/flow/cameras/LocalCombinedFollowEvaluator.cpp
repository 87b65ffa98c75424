#include "game/flow/cameras/LocalCombinedFollowEvaluator.h"

#include "engine/maths/Rotation.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

namespace {

Vector3 ExtractPosition(const Matrix4& pose) { return pose[3]; }
Quaternion ExtractRotation(const Matrix4& pose) { return LookRotation(pose[2], pose[1]); }

}  // namespace

Vector3 LocalCombinedFollowEvaluator::GetPosition(float passRatio) const {
    const Vector3 start = ExtractPosition(startRunTargetToCameraMatrix);
    const Vector3 goal = ExtractPosition(followData.referenceTargetToCameraMatrix) + followData.positionOffset;
    return followData.targetTransform->PointToWorld(glm::mix(start, goal, std::clamp(passRatio, 0.0f, 1.0f)));
}

Quaternion LocalCombinedFollowEvaluator::GetRotation(float passRatio) const {
    const Quaternion start = ExtractRotation(startRunTargetToCameraMatrix);
    const Quaternion goal =
        FromAngles(followData.rotationEulerOffset) * ExtractRotation(followData.referenceTargetToCameraMatrix);
    return followData.targetTransform->Rotation() * BlendNormalised(start, goal, passRatio);
}

std::pair<Vector3, Quaternion> LocalCombinedFollowEvaluator::GetReferenceOffsets() const {
    const Matrix4 now = GetTargetToCameraMatrix();
    const Matrix4& reference = followData.referenceTargetToCameraMatrix;
    return {ExtractPosition(now) - ExtractPosition(reference),
            ExtractRotation(now) * glm::inverse(ExtractRotation(reference))};
}

Matrix4 LocalCombinedFollowEvaluator::GetTargetToCameraMatrix() const {
    return followData.targetTransform->WorldToLocal() * followData.cameraTransform->LocalToWorld();
}

}  // namespace Tambrel
