/*
 * Measures what a mesh encloses by summing signed tetrahedra over its triangles. For a Mesh the
 * unscaled volume is measured once, kept in the mesh and multiplied by the scale asked for; for
 * bare spans it is summed anew and keeps its sign.
 */
#include "engine/meshes/MeshVolume.h"

#include "engine/meshes/Mesh.h"

#include <cmath>

namespace Engine {

// The sum of the tetrahedra between the origin and each triangle.
static double SignedVolume(std::span<const uint32_t> triangles, const auto& positionOf) {
    // Corners at (1, 0, 0), (0, 1, 0) and (0, 0, 1) add 1 here, which stands for a volume of 1/6.
    double sixfold = 0;
    for (size_t i = 0; i + 2 < triangles.size(); i += 3) {
        sixfold +=
            glm::dot(positionOf(triangles[i]), glm::cross(positionOf(triangles[i + 1]), positionOf(triangles[i + 2])));
    }
    return sixfold / 6;
}

float MeshVolume::Calculate(std::span<const Vector3> vertices, std::span<const uint32_t> triangles, float scale) {
    return scale * static_cast<float>(SignedVolume(triangles, [&](uint32_t vertex) { return vertices[vertex]; }));
}

float MeshVolume::Calculate(const Mesh& mesh, float scale) { return Calculate(mesh) * std::abs(scale); }

float MeshVolume::Calculate(const Mesh& mesh, const Vector3& scale) {
    // Below 0 means not measured yet. Measure returns an absolute value, so a finished result
    // can't be mistaken for that.
    if (mesh.volume < 0) mesh.volume = Measure(mesh);
    return mesh.volume * std::abs(scale.x * scale.y * scale.z);
}

float MeshVolume::Measure(const Mesh& mesh) {
    // From a point inside the parts are small and lose little to rounding.
    const Vector3 centre = mesh.LocalBounds().Centre();
    const Vertex* vertices = mesh.Vertices().data();
    double volume = 0;
    for (size_t subMesh = 0; subMesh < mesh.SubMeshCount(); ++subMesh) {
        volume +=
            SignedVolume(mesh.SubMesh(subMesh), [&](uint32_t vertex) { return vertices[vertex].position - centre; });
    }
    return static_cast<float>(std::abs(volume));
}

}  // namespace Engine
