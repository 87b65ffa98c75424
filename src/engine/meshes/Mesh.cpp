/*
 * Checks the triangles and measures the bounds once, when a mesh is built, so that later calls
 * only read or add up.
 */
#include "engine/meshes/Mesh.h"

#include "engine/core/Errors.h"
#include "engine/meshes/CardIndexBytes.h"

namespace Engine {

Mesh::Mesh(std::vector<Vertex> vertices, std::vector<Triangles> subMeshes)
    : vertices(std::move(vertices)), subMeshes(std::move(subMeshes)) {
    // `this->` matters: the parameters of the same names have been moved from.
    for (const Triangles& triangles : this->subMeshes) {
        uint32_t highest = 0;
        for (const uint32_t corner : triangles) highest = std::max(highest, corner);
        // `highest` is 0 for a part without triangles too, which would fail in a mesh without
        // vertices but for the test for empty.
        if (triangles.size() % 3 || (!triangles.empty() && highest >= this->vertices.size())) {
            throw ArgumentError("A mesh needs three existing vertices for each triangle.", "subMeshes");
        }
    }
    // Stays empty without vertices, so that Centre and Size give zero.
    Bounds around;
    for (const Vertex& vertex : this->vertices) {
        around.min = glm::min(around.min, vertex.position);
        around.max = glm::max(around.max, vertex.position);
    }
    bounds = around;
}

size_t Mesh::TriangleCount() const {
    size_t corners = 0;
    for (const Triangles& triangles : subMeshes) corners += triangles.size();
    return corners / 3;
}

size_t Mesh::MemoryUse() const {
    const size_t vertexBytes = vertices.size() * sizeof(Vertex), corners = TriangleCount() * 3;
    // Counted only once there is drawing data. 50 triangles over 100 vertices have 150 corners,
    // which take 600 bytes here and 300 on the card.
    const size_t onCard = drawingData ? vertexBytes + corners * CardIndexBytes(vertices.size()) : 0;
    return vertexBytes + corners * sizeof(uint32_t) + onCard;
}

void Mesh::CopyPositions(std::vector<Vector3>& to) const {
    to.resize(vertices.size());
    for (size_t i = 0; i < vertices.size(); ++i) to[i] = vertices[i].position;
}

}  // namespace Engine
