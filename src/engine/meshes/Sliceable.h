#pragma once
#include "engine/maths/Geometry.h"
#include "engine/meshes/MeshCutter.h"
#include "engine/scene/Component.h"

#include <functional>

namespace Engine {

class Collider;
class Material;
class MeshHolder;

// A mesh that was cut through, as it is on one side of the cut.
struct SlicedMesh {
    Ref<MeshHolder> holder;
    std::vector<CapPolygon> caps;  // the cut faces' outer outlines in the mesh's own space, largest first
};

// What a cut has done.
struct SliceResult {
    bool wasSliced = false;     // false when the plane missed or only touched: nothing has changed then
    Ref<SceneObject> negative;  // the object that was cut: it keeps what lies behind the plane
    Ref<SceneObject> positive;  // a new copy with what lies in front of it
    std::vector<SlicedMesh> negativeMeshes, positiveMeshes;
};

// Implemented by components that want to know when their object was cut. They are told before Slice's callback runs.
class IObjectSliced {
public:
    virtual ~IObjectSliced() = default;
    virtual void OnObjectSliced(const SliceResult& result) = 0;
};

// An object that can be cut in two by a plane: its own mesh, those of its active children, and their colliders.
// Both sides are closed with faces in a material of their own. A child that lies wholly on one side stays only there.
class Sliceable : public Component {
public:
    static void Describe(Describer<Sliceable>& type);
    using Callback = std::function<void(const SliceResult&)>;

    // The material of the cut faces; none: that of the mesh's first part.
    void SetCutMaterial(std::shared_ptr<Material> material) { cutMaterial = std::move(material); }

    // Cuts with a plane in the world. Everything has happened when this returns: the copy is made and awake, the
    // components of this object were told, and the callback has run, also when nothing was cut.
    void Slice(const Plane& plane, const Callback& callback = {});

protected:
    // Prepares one cut: names the colliders that follow the meshes. By default all of this object and its active
    // children.
    virtual void PrepareSlice(const Plane& plane, std::vector<Collider*>& colliders);

private:
    struct CutMesh;
    SliceResult Separate(const Plane& plane, std::vector<CutMesh>& meshes);
    std::vector<SceneObject*> FindLost(const std::vector<CutMesh>& meshes,
                                       std::shared_ptr<const Mesh> CutMesh::*side) const;

    std::shared_ptr<Material> cutMaterial;
};

}  // namespace Engine
