#include "framework/extensions/EngineClassesExtension.h"

#include "engine/canvas/RectTransform.h"
#include "engine/maths/Numbers.h"

#include <limits>

using namespace Engine;

namespace Tambrel::EngineClassesExtension {

void LocalReset(Transform& pose, float z) {
    pose.ResetLocal();
    pose.SetLocalPosition({0, 0, z});
}

void GlobalReset(Transform& pose, float z) {
    pose.SetPositionAndRotation({0, 0, z}, Quaternion(1, 0, 0, 0));
    SetGlobalScale(pose, Vector3(1));
}

void SetGlobalScale(Transform& pose, const Vector3& scale) {
    pose.SetLocalScale(Vector3(1));
    Vector3 inherited = pose.WorldScale();
    for (int axis = 0; axis < 3; ++axis) {
        if (AboutEqual(inherited[axis], 0)) inherited[axis] = std::numeric_limits<float>::min();
    }
    constexpr float largest = std::numeric_limits<float>::max();  // an endless scale would spoil the whole pose
    pose.SetLocalScale(glm::clamp(scale / inherited, -largest, largest));
}

void FillParent(Transform& pose) {
    RectTransform* rectangle = RectTransform::From(&pose);
    if (!rectangle) return;
    rectangle->Stretch();
    rectangle->SetLocalScale(Vector3(1));
}

}  // namespace Tambrel::EngineClassesExtension

namespace Tambrel::TransformExtension {

namespace {

Vector3 WithAxis(Vector3 position, int axis, float value) {
    position[axis] = value;
    return position;
}

}  // namespace

void SetLocalPositionX(Transform& pose, float value) {
    pose.SetLocalPosition(WithAxis(pose.LocalPosition(), 0, value));
}
void SetLocalPositionY(Transform& pose, float value) {
    pose.SetLocalPosition(WithAxis(pose.LocalPosition(), 1, value));
}
void SetLocalPositionZ(Transform& pose, float value) {
    pose.SetLocalPosition(WithAxis(pose.LocalPosition(), 2, value));
}
void SetGlobalPositionX(Transform& pose, float value) { pose.SetPosition(WithAxis(pose.Position(), 0, value)); }
void SetGlobalPositionY(Transform& pose, float value) { pose.SetPosition(WithAxis(pose.Position(), 1, value)); }
void SetGlobalPositionZ(Transform& pose, float value) { pose.SetPosition(WithAxis(pose.Position(), 2, value)); }

std::string FullTransformName(const Transform* pose) { return pose ? "/" + pose->Owner().Path() : ""; }

}  // namespace Tambrel::TransformExtension
