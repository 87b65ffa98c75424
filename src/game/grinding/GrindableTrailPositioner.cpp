/*
 * Swings the trail round the toy's long axis to the side away from the camera. It runs late in the
 * frame and does nothing without a GrindableRoot above it.
 */
#include "game/grinding/GrindableTrailPositioner.h"

#include "engine/drawing/Camera.h"
#include "engine/maths/Rotation.h"
#include "engine/scene/SceneObject.h"
#include "game/cameras/GameCamera.h"
#include "game/grinding/GrindableRoot.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(GrindableTrailPositioner);

void GrindableTrailPositioner::OnLateUpdate() {
    const GrindableRoot* toy = GetAbove<GrindableRoot>();
    if (!toy) return;
    const Vector3 centre = toy->Pose().Position(), axis = toy->Pose().Up();
    const Vector3 toCamera = Normalise(ProjectOnPlane(GameCamera().Pose().Position() - centre, axis));
    if (toCamera == Vector3(0)) return;  // seen along its axis: every side is as good

    const Vector3 offset = Pose().Position() - centre;
    const Vector3 along = ProjectOnVector(offset, axis);
    // Height along the axis and distance from it stay. With axis Y and the camera towards +Z, an
    // offset of (1, -3, 0) becomes (0, -3, -1).
    Pose().SetPosition(centre + along - toCamera * glm::length(offset - along));
}

}  // namespace Tambrel
