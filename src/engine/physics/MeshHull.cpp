#include "engine/physics/MeshHull.h"

#include "engine/meshes/Mesh.h"

#include <LinearMath/btConvexHullComputer.h>

#include <algorithm>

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

std::vector<Vector3> OutermostOf(std::span<const Vector3> points) {
    std::vector<btVector3> aligned;  // so that several are compared at once
    for (const Vector3& point : points) aligned.emplace_back(point.x, point.y, point.z);
    std::vector<Vector3> outermost;
    for (int i = 0; i < 27 && !points.empty(); ++i) {
        const btVector3 direction(btScalar(i % 3 - 1), btScalar(i / 3 % 3 - 1), btScalar(i / 9 - 1));
        btScalar reach = 0;
        const Vector3& furthest = points[direction.maxDot(aligned.data(), static_cast<long>(aligned.size()), reach)];
        if (std::ranges::find(outermost, furthest) == outermost.end()) outermost.push_back(furthest);
    }
    return outermost;
}

void UseRoughHull(const Mesh& mesh) {
    std::vector<Vector3> positions;
    mesh.CopyPositions(positions);
    mesh.physicsData = std::make_shared<std::vector<Vector3>>(OutermostOf(positions));
}

}  // namespace Engine
