/*
 * Shrinks a copy of a mesh's points to the corners of its convex hull and keeps them with the
 * mesh. The points are copied when the hull is made, and its once_flag lets a single thread work
 * on them, be it a worker or the first to ask, while others who ask wait. A rough hull uses up the
 * same flag, so the exact work is left out for it.
 */
#include "engine/physics/MeshHull.h"

#include "engine/meshes/Mesh.h"
#include "engine/tasks/Workers.h"

#include <LinearMath/btConvexHullComputer.h>

#include <algorithm>
#include <mutex>

namespace Engine {

namespace {

// Worked out by whoever comes first, a worker or the one who needs it.
struct HullOfMesh {
    std::once_flag once;
    std::vector<Vector3> points;  // all of the mesh until then

    const std::vector<Vector3>& Corners() {
        std::call_once(once, [this] {
            if (points.empty()) return;
            btConvexHullComputer computer;
            // The stride leads from one Vector3 to the next, and the two zeros ask for a hull that
            // isn't shrunk.
            computer.compute(&points[0].x, sizeof(Vector3), static_cast<int>(points.size()), 0, 0);
            std::vector<Vector3> corners;
            for (int i = 0; i < computer.vertices.size(); ++i) {
                const btVector3& corner = computer.vertices[i];
                corners.emplace_back(corner.x(), corner.y(), corner.z());
            }
            if (!corners.empty()) points = std::move(corners);  // else flat or a line: every corner serves
        });
        return points;
    }
};

std::shared_ptr<HullOfMesh> NewHull(const Mesh& mesh) {
    const auto hull = std::make_shared<HullOfMesh>();
    mesh.CopyPositions(hull->points);
    mesh.physicsData = hull;
    return hull;
}

}  // namespace

const std::vector<Vector3>& HullOf(const Mesh& mesh) {
    if (!mesh.physicsData) NewHull(mesh);
    return static_cast<HullOfMesh*>(mesh.physicsData.get())->Corners();
}

void PrepareHull(const Mesh& mesh) {
    // The task shares ownership of the hull, so it can still finish when the mesh is gone by then.
    if (!mesh.physicsData) Workers::Run([hull = NewHull(mesh)] { hull->Corners(); });
}

std::vector<Vector3> OutermostOf(std::span<const Vector3> points) {
    std::vector<btVector3> aligned;  // so that several are compared at once
    for (const Vector3& point : points) aligned.emplace_back(point.x, point.y, point.z);
    std::vector<Vector3> outermost;
    // The digits of i in base 3, less one, give the direction: 5 gives (1, 0, -1). Directions that
    // end at the same point add it once, so at most 27 come out.
    for (int i = 0; i < 27 && !points.empty(); ++i) {
        const btVector3 direction(btScalar(i % 3 - 1), btScalar(i / 3 % 3 - 1), btScalar(i / 9 - 1));
        btScalar reach = 0;
        const Vector3& furthest = points[direction.maxDot(aligned.data(), static_cast<long>(aligned.size()), reach)];
        if (std::ranges::find(outermost, furthest) == outermost.end()) outermost.push_back(furthest);
    }
    return outermost;
}

void UseRoughHull(const Mesh& mesh) {
    // A new hull, since the flag of an earlier one may be used up.
    const std::shared_ptr<HullOfMesh> hull = NewHull(mesh);
    std::call_once(hull->once, [&] { hull->points = OutermostOf(hull->points); });
}

}  // namespace Engine
