#include "ui/screens/unlock/ItemUnlockObjectFactory.h"

#include "engine/meshes/Mesh.h"
#include "engine/meshes/MeshHolder.h"
#include "engine/text/Format.h"
#include "game/assets/PlayAssets.h"
#include "game/grinding/GrindableRoot.h"
#include "game/grinding/Grinder.h"
#include "game/grinding/GrinderVfx.h"
#include "game/grinding/ShavingsHeap.h"
#include "game/shooting/cannon/Cannon.h"
#include "services/assets/IAssetServices.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

std::array<const Class*, 2> ItemUnlockObjectFactory::GrinderComponentTypesToDestroy() {
    return {&ClassOf<Grinder>(), &ClassOf<GrinderVfx>()};
}

ItemUnlockObject ItemUnlockObjectFactory::Create(GrinderSkinType skin) const {
    SceneObject& grinder = assets.Grinder().InstantiateGrinder(skin, nullptr).Owner();
    for (Component* component : grinder.GetAllBelow<Component>(true)) {
        if (std::ranges::count(GrinderComponentTypesToDestroy(), &component->GetClass())) DestroyNow(*component);
    }
    if (const auto* shavings = grinder.GetBelow<ShavingsHeap>()) shavings->Owner().DestroyNow();  // it is brand new
    return CreateMeshCenterWrapper(grinder);
}

ItemUnlockObject ItemUnlockObjectFactory::Create(CannonSkinType skin) const {
    return CreateMeshCenterWrapper(assets.Cannon().InstantiateCannon(skin, nullptr).Owner());
}

ItemUnlockObject ItemUnlockObjectFactory::Create(GrindableType type) const {
    SceneObject& toy = assets.Grindable().InstantiateGrindable(type, nullptr);
    if (SceneObject* trail = GrindableRoot::FindTrail(toy)) trail->DestroyNow();
    if (!std::ranges::count(UpsideDownGrindables, type)) return CreateMeshCenterWrapper(toy);

    SceneObject& flipRoot = SceneObject::Create(Format("{0}_flip_root", toy.Name()));
    toy.Pose().SetParent(&flipRoot.Pose());
    toy.Pose().SetLocalPosition(Vector3(0));
    toy.Pose().SetLocalAngles({0, 0, 180});
    return CreateMeshCenterWrapper(flipRoot);
}

ItemUnlockObject ItemUnlockObjectFactory::Create(TargetType type) const {
    return CreateMeshCenterWrapper(assets.Target().InstantiateTarget(type, nullptr));
}

ItemUnlockObject ItemUnlockObjectFactory::CreateMeshCenterWrapper(SceneObject& source) {
    Bounds bounds;
    bounds.Add(Vector3(0));
    for (const MeshHolder* holder : source.GetAllBelow<MeshHolder>()) {
        if (!holder->GetMesh()) continue;
        bounds.Add(GetSourceBoundsAddition(source.Pose(), holder->Pose(), holder->GetMesh()->LocalBounds()));
    }

    SceneObject& wrapper = SceneObject::Create(source.Name() + "_mesh_center_wrapper", &source.Pose());
    wrapper.Pose().SetLocalPosition({0, bounds.Centre().y, 0});
    wrapper.Pose().SetParent(nullptr);
    source.Pose().SetParent(&wrapper.Pose());
    return {&wrapper, {0, -bounds.Size().y / 2, 0}};
}

Bounds ItemUnlockObjectFactory::GetSourceBoundsAddition(const Transform& sourceTransform,
                                                        const Transform& meshTransform, const Bounds& meshBounds) {
    Bounds addition;
    if (meshBounds.IsEmpty()) return addition;
    for (const Vector3& corner : {meshBounds.min, meshBounds.max}) {
        addition.Add(sourceTransform.PointToLocal(meshTransform.PointToWorld(corner)));
    }
    return addition;
}

}  // namespace Tambrel
