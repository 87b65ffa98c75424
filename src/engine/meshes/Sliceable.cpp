/*
 * Cuts the meshes of an object and its children by a plane and splits the object in two when
 * something lies on both sides. Slice cuts each mesh in its own space and collects the halves;
 * Separate then copies the tree, leaves the negative halves in the original and gives the positive
 * ones to the copy. Colliders follow their meshes, and children left with nothing go. The
 * listeners on the object hear of a split before the callback runs.
 */
#include "engine/meshes/Sliceable.h"

#include "engine/drawing/Renderable.h"
#include "engine/meshes/MeshHolder.h"
#include "engine/physics/Collider.h"
#include "engine/scene/TreeCopy.h"

#include <algorithm>

namespace Engine {

// One of the object's meshes and what each side gets of it; null when it gets nothing.
struct Sliceable::CutMesh {
    MeshHolder* holder;
    std::shared_ptr<const Mesh> negative, positive;
    std::vector<CapPolygon> negativeCaps, positiveCaps;
    // Settled before the cut, so that the cutter's cap triangles and AddCapMaterial use the same
    // number.
    size_t capSubMesh;
};

namespace {

// The same plane in the space of an object.
Plane ToLocal(const Plane& plane, const Transform& pose) {
    // The transposed matrix carries the normal into local space even when the scale is uneven.
    // Dividing by its length rescales the distance too: at scale 2, with the object at the origin,
    // a level plane at height 4 comes to lie at height 2.
    const Matrix4& matrix = pose.LocalToWorld();
    const Vector3 normal = glm::transpose(glm::mat3(matrix)) * plane.normal;
    const float length = glm::length(normal);
    return {normal / length, plane.Distance(matrix[3]) / length};
}

// The part of the mesh that is drawn in the cut faces' material; the next new one when there is none yet.
size_t FindCapSubMesh(const MeshHolder& holder, const std::shared_ptr<Material>& material) {
    const auto* renderer = holder.Get<MeshRenderer>();
    if (!material || !renderer) return 0;
    const std::vector<std::shared_ptr<Material>>& materials = renderer->SharedMaterials();
    const auto found = std::ranges::find(materials, material);
    if (found != materials.end()) return static_cast<size_t>(found - materials.begin());
    // The new number must lie past both lists, which may differ in length: 1 material and 3
    // sub-meshes give 3.
    return std::max(materials.size(), holder.GetMesh()->SubMeshCount());
}

// Fills the gap up to the position with the renderer's shared material, so that the new one lands
// exactly there: with 1 material and position 3, entries 1 and 2 are filled and the cut material
// becomes entry 3. A position within the list means that the material is there already.
void AddCapMaterial(const MeshHolder& holder, const std::shared_ptr<Material>& material, size_t position) {
    auto* renderer = holder.Get<MeshRenderer>();
    if (!material || !renderer || position < renderer->SharedMaterials().size()) return;
    std::vector<std::shared_ptr<Material>> materials = renderer->SharedMaterials();
    materials.resize(position, renderer->SharedMaterial());
    materials.push_back(material);
    renderer->SetSharedMaterials(std::move(materials));
}

// The object of the copied tree that stands where this one does in the original.
SceneObject& FindInCopy(const SceneObject& object, const SceneObject& original, SceneObject& copy) {
    // Climbs to the original's root, then goes down the copy by the same sibling numbers. This
    // holds only while both trees have the same children in the same order, and the object must be
    // the original or below it.
    if (&object == &original) return copy;
    const SceneObject& parent = object.Pose().Parent()->Owner();
    return FindInCopy(parent, original, copy).Pose().Child(object.Pose().SiblingIndex()).Owner();
}

template <class T>
T& FindInCopy(const T& component, const SceneObject& original, SceneObject& copy) {
    return static_cast<T&>(TreeCopy::Counterpart(component, FindInCopy(component.Owner(), original, copy)));
}

}  // namespace

void Sliceable::Describe(Describer<Sliceable>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(Sliceable, cutMaterial);
}
ENGINE_REGISTER(Sliceable);

// Names the colliders that Separate fits to the halves or switches off; one left out of the list
// stays as it is on both sides. It runs only once a split is certain, before the tree is copied.
void Sliceable::PrepareSlice(const Plane&, std::vector<Collider*>& colliders) {
    colliders = Owner().GetAllBelow<Collider>();
}

void Sliceable::Slice(const Plane& plane, const Callback& callback) {
    static MeshCutter cutter;  // shared for its buffers: objects are cut on the main thread only
    using Where = MeshCutter::Result;

    std::vector<CutMesh> meshes;
    bool hasNegative = false, hasPositive = false;
    for (MeshHolder* holder : Owner().GetAllBelow<MeshHolder>()) {
        const std::shared_ptr<const Mesh>& mesh = holder->GetMesh();
        if (!mesh || mesh->Vertices().empty()) continue;
        const size_t capSubMesh = FindCapSubMesh(*holder, cutMaterial);
        const Where where = cutter.Cut(*mesh, ToLocal(plane, holder->Pose()), capSubMesh);
        CutMesh& cut = meshes.emplace_back(CutMesh{holder, nullptr, nullptr, {}, {}, capSubMesh});
        // A mesh wholly on one side is passed on itself. Halves are moved out of the cutter,
        // because the next mesh is cut with the same one.
        cut.negative = where == Where::Behind ? mesh : std::move(cutter.negative.mesh);
        cut.positive = where == Where::InFront ? mesh : std::move(cutter.positive.mesh);
        cut.negativeCaps = std::move(cutter.negative.caps);
        cut.positiveCaps = std::move(cutter.positive.caps);
        // Counted over all meshes: two that lie whole on opposite sides split the object, though
        // neither is cut itself.
        hasNegative |= cut.negative != nullptr;
        hasPositive |= cut.positive != nullptr;
    }

    SliceResult result;
    if (hasNegative && hasPositive) {
        result = Separate(plane, meshes);
        // Any of them may destroy others, or the object.
        const std::vector<Ref<Component>> components(Owner().Components().begin(), Owner().Components().end());
        for (const Ref<Component>& component : components) {
            if (auto* listener = dynamic_cast<IObjectSliced*>(component.Get())) listener->OnObjectSliced(result);
        }
    }
    // Runs after a miss too, with a default result. No member is read from here on, since a
    // listener may have destroyed this component.
    if (callback) callback(result);
}

SliceResult Sliceable::Separate(const Plane& plane, std::vector<CutMesh>& meshes) {
    SceneObject& object = Owner();
    std::vector<Collider*> colliders;
    PrepareSlice(plane, colliders);
    for (const CutMesh& cut : meshes) {
        // Done before the copy is made, so that both halves get the material. Meshes that aren't
        // cut need none.
        if (cut.negative && cut.positive) AddCapMaterial(*cut.holder, cutMaterial, cut.capSubMesh);
    }

    // The copy gets its meshes before it wakes, so that its components never see the whole thing.
    SceneObject& copy = TreeCopy::Copy(object);
    SliceResult result{true, &object, &copy, {}, {}};
    for (Collider* collider : colliders) {
        // A collider belongs to the mesh holder on its own object. Without one among the cut
        // meshes it keeps its shape in both halves.
        const auto cut = std::ranges::find(meshes, collider->Get<MeshHolder>(), &CutMesh::holder);
        if (cut == meshes.end()) continue;
        Collider& copied = FindInCopy(*collider, object, copy);
        if (cut->negative) collider->FitTo(cut->negative);
        else collider->SetEnabled(false);
        if (cut->positive) copied.FitTo(cut->positive);
        else TreeCopy::SetComponentEnabled(copied, false);
    }
    // Both searches for lost children come before the loop below, which moves the meshes they look
    // at out of the list.
    const std::vector<SceneObject*> lostHere = FindLost(meshes, &CutMesh::negative);
    std::vector<SceneObject*> lostInCopy;
    for (const SceneObject* lost : FindLost(meshes, &CutMesh::positive)) {
        lostInCopy.push_back(&FindInCopy(*lost, object, copy));
    }
    for (CutMesh& cut : meshes) {
        MeshHolder& copied = FindInCopy(*cut.holder, object, copy);
        if (cut.negative && cut.positive) {
            result.negativeMeshes.push_back({cut.holder, std::move(cut.negativeCaps)});
            result.positiveMeshes.push_back({&copied, std::move(cut.positiveCaps)});
        }
        // A mesh that lies wholly on the negative side is still in place and needn't be set again.
        // The copy's mesh is always set, to null where nothing is left.
        if (cut.holder->GetMesh() != cut.negative) cut.holder->SetMesh(std::move(cut.negative));
        copied.SetMesh(std::move(cut.positive));
    }
    // Removal waits until here because it shifts sibling numbers, on which FindInCopy relies. The
    // holders named in the result stay, since a lost child has no mesh on its side, nor has
    // anything below it.
    for (SceneObject* lost : lostHere) lost->DestroyNow();
    for (SceneObject* lost : lostInCopy) {
        lost->Pose().SetParent(nullptr);
        TreeCopy::Discard(*lost);
    }
    TreeCopy::Join(copy, object.Pose().Parent());
    return result;
}

// The children of which nothing is left on a side, the outermost where they are inside each other.
std::vector<SceneObject*> Sliceable::FindLost(const std::vector<CutMesh>& meshes,
                                              std::shared_ptr<const Mesh> CutMesh::*side) const {
    std::vector<SceneObject*> lost;
    for (const CutMesh& cut : meshes) {
        SceneObject& object = cut.holder->Owner();
        // The sliced object itself never counts as lost, even without a mesh of its own on this
        // side, because it carries the rest of its half.
        if (cut.*side || &object == &Owner()) continue;
        // An emptied parent stays while something below it still has a mesh on this side, as that
        // would go with it.
        const bool keepsSomething = std::ranges::any_of(
            meshes, [&](const CutMesh& other) { return other.*side && other.holder->Pose().IsBelow(object.Pose()); });
        const bool isKnown =
            std::ranges::any_of(lost, [&](const SceneObject* outer) { return object.Pose().IsBelow(outer->Pose()); });
        if (!keepsSomething && !isKnown) lost.push_back(&object);
    }
    return lost;
}

}  // namespace Engine
