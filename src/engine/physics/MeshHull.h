#pragma once
#include "engine/maths/Vector.h"

#include <vector>

namespace Engine {

class Mesh;

// The corners of the mesh's convex hull, worked out once for each mesh.
const std::vector<Vector3>& HullOf(const Mesh& mesh);

}  // namespace Engine
