#include "engine/meshes/MeshVolume.h"

#include "engine/meshes/Mesh.h"

#include <cmath>

namespace Engine {

float MeshVolume::Calculate(const Mesh& mesh, const Vector3& scale) {
    if (mesh.volume < 0) mesh.volume = Measure(mesh);
    return mesh.volume * std::abs(scale.x * scale.y * scale.z);
}

float MeshVolume::Measure(const Mesh& mesh) {
    // From a point inside the parts are small and lose little to rounding.
    const Vector3 centre = mesh.LocalBounds().Centre();
    const Vertex* vertices = mesh.Vertices().data();
    double sixfold = 0;
    for (size_t subMesh = 0; subMesh < mesh.SubMeshCount(); ++subMesh) {
        const Mesh::Triangles& triangles = mesh.SubMesh(subMesh);
        for (size_t i = 0; i < triangles.size(); i += 3) {
            const Vector3 a = vertices[triangles[i]].position - centre;
            const Vector3 b = vertices[triangles[i + 1]].position - centre;
            const Vector3 c = vertices[triangles[i + 2]].position - centre;
            sixfold += glm::dot(a, glm::cross(b, c));
        }
    }
    return static_cast<float>(std::abs(sixfold / 6));
}

}  // namespace Engine
