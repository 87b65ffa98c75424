#pragma once
#include "engine/meshes/Mesh.h"

#include <array>

namespace Engine {

// The triangles along a cut, on both sides of the plane, and the points where they meet it.
//
// Vertices are numbered as in the mesh, then come those made for the cut. All vertices at one place on the plane share
// a point, on both sides, whatever their normals and colours.
struct CutSeam {
    static constexpr uint32_t none = ~0u;

    struct Triangle {
        std::array<uint32_t, 3> corners;
        uint32_t subMesh;  // none once it was tidied away
    };
    enum Side { Behind, InFront };
    static constexpr std::array bothSides{Behind, InFront};

    const std::vector<Vertex>* source = nullptr;
    std::vector<Vertex> made;
    std::vector<uint32_t> pointOf;  // of each vertex; none off the plane
    std::vector<Vector3> points;
    std::array<std::vector<Triangle>, 2> sides;

    const Vertex& VertexAt(uint32_t vertex) const {
        return vertex < source->size() ? (*source)[vertex] : made[vertex - source->size()];
    }
    uint32_t AddVertex(const Vertex& vertex, uint32_t point) {
        made.push_back(vertex);
        made.back().position = points[point];
        pointOf.push_back(point);
        return static_cast<uint32_t>(pointOf.size() - 1);
    }
    bool Touches(const Triangle& triangle, uint32_t point) const {
        const auto& [a, b, c] = triangle.corners;
        return pointOf[a] == point || pointOf[b] == point || pointOf[c] == point;
    }
};

}  // namespace Engine
