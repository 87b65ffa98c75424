#include "engine/meshes/Decal.h"

#include "engine/maths/Rotation.h"
#include "engine/scene/TreeCopy.h"

namespace Engine {

SceneObject& Decal::Put(const SceneObject& decal, SceneObject& receiver, const Vector3& point, const Vector3& normal) {
    constexpr float lift = 0.001f;  // metres; right on the surface the two would flicker through each other
    const Vector3 outwards = Normalise(normal);
    SceneObject& put = Instantiate(decal, point + outwards * lift, LookRotation(outwards));
    put.Pose().SetParent(&receiver.Pose());
    return put;
}

}  // namespace Engine
