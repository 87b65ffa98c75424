#pragma once
#include "engine/maths/Vector.h"

#include <span>
#include <vector>

namespace Engine {

class Mesh;

// The corners of the mesh's convex hull, worked out once for each mesh.
const std::vector<Vector3>& HullOf(const Mesh& mesh);
// Has a worker do that, for a mesh that will soon be asked for it.
void PrepareHull(const Mesh& mesh);

// The points that reach furthest to each side. They are a rough hull, found in a moment.
std::vector<Vector3> OutermostOf(std::span<const Vector3> points);
// Makes them the mesh's hull.
void UseRoughHull(const Mesh& mesh);

}  // namespace Engine
