#pragma once
#include "engine/maths/Geometry.h"
#include "engine/resources/Asset.h"

#include <vector>

namespace Engine {

// A corner's colour: red, green and blue in linear light, and how open the corner is to the sky (1 fully, 0 hidden).
struct VertexColour {
    uint16_t r = 65535, g = 65535, b = 65535, shade = 65535;
    bool operator==(const VertexColour&) const = default;
};

struct Vertex {
    Vector3 position{0};
    Vector3 normal{0, 1, 0};
    Vector2 uv{0};
    VertexColour colour;
    bool operator==(const Vertex&) const = default;
};

// The shape of a thing: corners and triangles, one list of triangles for each material.
//
// Seen from outside a triangle a, b, c runs clockwise: (b - a) x (c - a) points outwards, everywhere in the engine.
// A mesh never changes once others may use it; whoever shapes a thing gives it a new one.
class Mesh final : public Asset {
public:
    static void Describe(Describer<Mesh>& type) { type.Base<Asset>(); }
    using Triangles = std::vector<uint32_t>;  // three vertex numbers each

    Mesh() = default;
    Mesh(std::vector<Vertex> vertices, std::vector<Triangles> subMeshes);

    const std::vector<Vertex>& Vertices() const { return vertices; }
    size_t SubMeshCount() const { return subMeshes.size(); }
    const Triangles& SubMesh(size_t position) const { return subMeshes[position]; }
    size_t TriangleCount() const;
    size_t MemoryUse() const override;
    const Bounds& LocalBounds() const { return bounds; }

    // Copies into buffers that the caller keeps, so that a measurement each frame allocates nothing.
    void CopyPositions(std::vector<Vector3>& to) const;

    // What drawing and physics derive from the mesh; made when first needed, gone with the mesh.
    mutable std::shared_ptr<void> drawingData, physicsData;
    mutable float volume = -1;  // MeshVolume's; negative before

private:
    std::vector<Vertex> vertices;
    std::vector<Triangles> subMeshes;
    Bounds bounds;
};

}  // namespace Engine
