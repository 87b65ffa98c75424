#pragma once
#include "engine/meshes/Mesh.h"
#include "engine/meshes/OutlineFiller.h"

#include <glm/trigonometric.hpp>

#include <algorithm>
#include <array>
#include <cmath>
#include <memory>

// Simple closed meshes, and whether a mesh is closed.
namespace Shapes {

using namespace Engine;
using Corners = std::vector<Vertex>;

inline void AddCorner(Corners& corners, const Vector3& position) { corners.push_back({.position = position}); }

// A flat outline in x and y, counter-clockwise, made `depth` thick around z = 0.
inline std::shared_ptr<Mesh> Extruded(const std::vector<Vector2>& outline, float depth) {
    Corners corners;
    for (const float z : {-depth / 2, depth / 2}) {
        for (const Vector2& point : outline) AddCorner(corners, Vector3(point, z));
    }
    const auto count = static_cast<uint32_t>(outline.size());
    OutlineFiller::Outline numbers(count);
    for (uint32_t i = 0; i < count; ++i) numbers[i] = i;
    Mesh::Triangles back, triangles;
    OutlineFiller(outline).Fill(numbers, back);
    for (size_t i = 0; i < back.size(); i += 3) {
        triangles.insert(triangles.end(), {back[i], back[i + 2], back[i + 1], back[i] + count, back[i + 1] + count,
                                           back[i + 2] + count});
    }
    for (uint32_t i = 0; i < count; ++i) {
        const uint32_t next = (i + 1) % count;
        triangles.insert(triangles.end(), {i, next, next + count, i, next + count, i + count});
    }
    return std::make_shared<Mesh>(corners, std::vector<Mesh::Triangles>{triangles});
}

inline std::shared_ptr<Mesh> Box(const Vector3& size = Vector3(1)) {
    const float x = size.x / 2, y = size.y / 2;
    return Extruded({{-x, -y}, {x, -y}, {x, y}, {-x, y}}, size.z);
}

// A profile of distances from the y axis and heights, turned around the axis. It runs from bottom to top on the
// outside; one that comes back on the inside makes a ring.
inline std::shared_ptr<Mesh> Turned(const std::vector<Vector2>& profile, uint32_t sides) {
    Corners corners;
    std::vector<std::vector<uint32_t>> rings(profile.size());
    for (size_t i = 0; i < profile.size(); ++i) {
        for (uint32_t side = 0; side < sides; ++side) {
            if (profile[i].x == 0 && side > 0) {  // on the axis one corner serves all sides
                rings[i].push_back(rings[i][0]);
                continue;
            }
            const float angle = glm::radians(360.0f * static_cast<float>(side) / static_cast<float>(sides));
            rings[i].push_back(static_cast<uint32_t>(corners.size()));
            AddCorner(corners, {profile[i].x * std::cos(angle), profile[i].y, profile[i].x * std::sin(angle)});
        }
    }
    Mesh::Triangles triangles;
    for (size_t i = 0; i < profile.size(); ++i) {
        const std::vector<uint32_t>&low = rings[i], &high = rings[(i + 1) % profile.size()];
        for (uint32_t side = 0; side < sides; ++side) {
            const uint32_t next = (side + 1) % sides;
            if (low[side] != low[next]) triangles.insert(triangles.end(), {low[side], high[side], low[next]});
            if (high[side] != high[next]) triangles.insert(triangles.end(), {low[next], high[side], high[next]});
        }
    }
    return std::make_shared<Mesh>(corners, std::vector<Mesh::Triangles>{triangles});
}

inline std::shared_ptr<Mesh> Cylinder(float radius, float height, uint32_t sides) {
    return Turned({{0, -height / 2}, {radius, -height / 2}, {radius, height / 2}, {0, height / 2}}, sides);
}

inline std::shared_ptr<Mesh> Ball(float radius, uint32_t sides, uint32_t rings) {
    std::vector<Vector2> profile;
    for (uint32_t i = 0; i <= rings; ++i) {
        const float angle = glm::radians(180.0f * static_cast<float>(i) / static_cast<float>(rings));
        profile.emplace_back(i == 0 || i == rings ? 0 : radius * std::sin(angle), -radius * std::cos(angle));
    }
    return Turned(profile, sides);
}

// Several shells as one mesh.
inline std::shared_ptr<Mesh> Joined(const std::vector<std::pair<std::shared_ptr<Mesh>, Vector3>>& parts) {
    Corners corners;
    Mesh::Triangles triangles;
    for (const auto& [part, place] : parts) {
        const auto first = static_cast<uint32_t>(corners.size());
        for (Vertex corner : part->Vertices()) {
            corner.position += place;
            corners.push_back(corner);
        }
        for (const uint32_t corner : part->SubMesh(0)) triangles.push_back(corner + first);
    }
    return std::make_shared<Mesh>(corners, std::vector<Mesh::Triangles>{triangles});
}

// How many edges have no partner that runs the other way. Corners at the same place count as one.
inline size_t OpenEdges(const Mesh& mesh) {
    const std::vector<Vertex>& vertices = mesh.Vertices();
    std::vector<uint32_t> order(vertices.size()), place(vertices.size());
    for (uint32_t i = 0; i < order.size(); ++i) order[i] = i;
    const auto key = [&](uint32_t i) {
        const Vector3& position = vertices[i].position;
        return std::array{position.x, position.y, position.z};
    };
    std::ranges::sort(order, {}, key);
    for (size_t i = 0; i < order.size(); ++i) {
        place[order[i]] = i && key(order[i]) == key(order[i - 1]) ? place[order[i - 1]] : order[i];
    }
    std::vector<uint64_t> edges;  // with the lower place first; the lowest bit tells the direction
    for (size_t subMesh = 0; subMesh < mesh.SubMeshCount(); ++subMesh) {
        const Mesh::Triangles& triangles = mesh.SubMesh(subMesh);
        for (size_t i = 0; i < triangles.size(); ++i) {
            const uint64_t from = place[triangles[i]], to = place[triangles[i % 3 == 2 ? i - 2 : i + 1]];
            if (from != to) edges.push_back(std::min(from, to) << 33 | std::max(from, to) << 1 | (from > to));
        }
    }
    std::ranges::sort(edges);
    size_t open = 0;
    for (size_t i = 0; i < edges.size();) {
        int balance = 0;
        const uint64_t edge = edges[i] >> 1;
        for (; i < edges.size() && edges[i] >> 1 == edge; ++i) balance += edges[i] & 1 ? 1 : -1;
        open += static_cast<size_t>(std::abs(balance));
    }
    return open;
}

}  // namespace Shapes
