#pragma once
#include "engine/meshes/OutlineFiller.h"

namespace Engine {

// Joins single edges to closed outlines.
class OutlineFinder {
public:
    void Start(const std::vector<Vector2>& flatPoints);

    // An edge and its opposite cancel each other.
    void AddEdge(uint32_t from, uint32_t to);

    // Each runs around one face: where two touch in a point, they don't cross.
    void TakeOutlines(std::vector<OutlineFiller::Outline>& outlines);

private:
    struct Edge {
        uint32_t to, next;
    };
    uint32_t TakeEdge(uint32_t from, uint32_t cameFrom);

    const std::vector<Vector2>* points = nullptr;
    std::vector<Edge> edges;
    std::vector<uint32_t> firstEdge;  // that leaves each point
};

}  // namespace Engine
