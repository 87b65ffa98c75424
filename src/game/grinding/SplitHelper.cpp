#include "game/grinding/SplitHelper.h"

#include "engine/drawing/Renderable.h"
#include "engine/meshes/MeshHolder.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Need.h"
#include "engine/scene/SceneObject.h"
#include "game/grinding/SliceHelper.h"

using namespace Engine;

namespace Tambrel::SplitHelper {

void Split(Sliceable& sliceable, float splitHeightRatio, const Sliceable::Callback& callback) {
    const Transform& pose = sliceable.Pose();
    const Bounds& bounds = Need<MeshHolder>(sliceable).GetMesh()->LocalBounds();
    const Vector3 line = pose.PointToWorld(glm::mix(bounds.max, bounds.min, std::clamp(splitHeightRatio, 0.0f, 1.0f)));
    sliceable.Slice({pose.Up(), line}, callback);
}

void CreateGrindableSplit(const SceneObject& meshObject, float splitHeightRatio, const Sliceable::Callback& callback) {
    SceneObject& copy = SceneObject::Create("Splitted_copy_" + meshObject.Name());
    copy.Pose().SetPositionAndRotation(meshObject.Pose().Position(), meshObject.Pose().Rotation());
    const std::shared_ptr<const Mesh>& mesh = Need<MeshHolder>(meshObject).GetMesh();
    copy.Add<MeshHolder>().SetMesh(mesh);
    copy.Add<MeshRenderer>().SetSharedMaterial(SliceHelper::SkipRenderMaterial());
    copy.Add<MeshCollider>().SetMesh(mesh);

    SliceResult result;
    Split(copy.Add<Sliceable>(), splitHeightRatio, [&](const SliceResult& cut) { result = cut; });
    if (result.wasSliced) {
        for (const Ref<SceneObject>& part : {result.positive, result.negative}) DestroyNow(Need<Sliceable>(*part));
    } else {
        copy.Destroy();
    }
    if (callback) callback(result);
}

}  // namespace Tambrel::SplitHelper
