#pragma once
#include "engine/meshes/Mesh.h"

namespace Engine {

// The outline of a cut face. Seen from outside it runs clockwise, like a triangle.
using CapPolygon = std::vector<Vector3>;

// Cuts closed meshes in two with a plane and closes both halves.
//
// A cut leaves no gap, however many went before it: together both halves have the old volume, and every edge has a
// partner. Shells that reach into each other each get a cut face of their own.
//
// A cutter keeps its buffers, so whoever cuts every frame keeps the cutter.
class MeshCutter {
public:
    struct Half {
        std::shared_ptr<Mesh> mesh;
        std::vector<CapPolygon> caps;  // outer outlines only, largest first
    };

    MeshCutter();
    ~MeshCutter();

    // Behind and InFront: the plane misses the mesh or only touches it. The halves are empty then.
    enum class Result { Cut, Behind, InFront };

    // The cut faces go into this part of the meshes, which may be a new one after the last.
    Result Cut(const Mesh& mesh, const Plane& plane, size_t capSubMesh = 0);

    Half negative;  // behind the plane
    Half positive;  // in front of it

private:
    struct Work;
    std::unique_ptr<Work> work;
};

}  // namespace Engine
