#include "engine/physics/MeshHull.h"

#include "engine/meshes/Mesh.h"

#include <LinearMath/btConvexHullComputer.h>

namespace Engine {

const std::vector<Vector3>& HullOf(const Mesh& mesh) {
    if (!mesh.physicsData) {
        std::vector<Vector3> positions;
        mesh.CopyPositions(positions);
        auto hull = std::make_shared<std::vector<Vector3>>();
        if (!positions.empty()) {
            btConvexHullComputer computer;
            computer.compute(&positions[0].x, sizeof(Vector3), static_cast<int>(positions.size()), 0, 0);
            for (int i = 0; i < computer.vertices.size(); ++i) {
                const btVector3& corner = computer.vertices[i];
                hull->emplace_back(corner.x(), corner.y(), corner.z());
            }
            if (hull->empty()) *hull = std::move(positions);  // flat or a line: every corner serves
        }
        mesh.physicsData = hull;
    }
    return *static_cast<const std::vector<Vector3>*>(mesh.physicsData.get());
}

}  // namespace Engine
