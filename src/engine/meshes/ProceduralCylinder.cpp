/*
 * Builds both caps as fans around a centre vertex, then the side as a strip of vertex pairs, all
 * in one sub-mesh. Caps and side share no vertices, because their normals differ at the rim: 3
 * sides give 16 vertices and 12 triangles.
 */
#include "engine/meshes/ProceduralCylinder.h"

#include "engine/core/Errors.h"

#include <cmath>

namespace Engine::ProceduralCylinder {

std::shared_ptr<Mesh> Create(float height, float radius, int nbSides) {
    if (nbSides < 3) throw ArgumentOutOfRange("nbSides");
    const auto sides = static_cast<uint32_t>(nbSides);
    const auto shareOf = [&](uint32_t side) { return static_cast<float>(side) / static_cast<float>(sides); };
    const auto outwards = [&](uint32_t side) {
        // The remainder turns the last side back to angle 0, so its places equal the first ones
        // exactly and no rounding opens the seam.
        const float angle = glm::radians(360 * shareOf(side % sides));
        return Vector3(std::cos(angle), 0, std::sin(angle));
    };
    std::vector<Vertex> vertices;
    Mesh::Triangles triangles;

    for (const bool isTop : {false, true}) {
        const auto centre = static_cast<uint32_t>(vertices.size());
        const Vector3 middle(0, isTop ? height : 0, 0), normal(0, isTop ? 1 : -1, 0);
        vertices.push_back({middle, normal, Vector2(0.5f), {}});
        for (uint32_t side = 0; side < sides; ++side) {
            const Vector3 out = outwards(side);
            vertices.push_back({middle + out * radius, normal, (Vector2(out.x, out.z) + 1.0f) / 2.0f, {}});
            // The rim follows its centre and wraps around: with 4 sides and centre 0, side 3 joins
            // vertex 4 to vertex 1.
            const uint32_t one = centre + 1 + side, next = centre + 1 + (side + 1) % sides;
            triangles.insert(triangles.end(), {centre, isTop ? next : one, isTop ? one : next});
        }
    }

    // The last pair lies on the first, with the picture's other end.
    for (uint32_t side = 0; side <= sides; ++side) {
        const auto top = static_cast<uint32_t>(vertices.size());
        const Vector3 out = outwards(side);
        vertices.push_back({out * radius + Direction::Up * height, out, {shareOf(side), 1}, {}});
        vertices.push_back({out * radius, out, {shareOf(side), 0}, {}});
        // Vertices top + 2 and top + 3 belong to the next pair, which is added one round later.
        // The last pair has no next one and so adds no triangles.
        if (side < sides) triangles.insert(triangles.end(), {top, top + 2, top + 1, top + 1, top + 2, top + 3});
    }
    return std::make_shared<Mesh>(std::move(vertices), std::vector<Mesh::Triangles>{std::move(triangles)});
}

}  // namespace Engine::ProceduralCylinder
