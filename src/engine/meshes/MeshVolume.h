#pragma once
#include "engine/maths/Vector.h"

#include <span>

namespace Engine {

class Mesh;

// How much a closed mesh holds. Shells that reach into each other each count in full.
class MeshVolume {
public:
    static float Calculate(const Mesh& mesh, const Vector3& scale = Vector3(1));
    static float Calculate(const Mesh& mesh, float scale);  // which multiplies the volume itself
    // Three vertex numbers for each triangle. Below 0 when they face inwards.
    static float Calculate(std::span<const Vector3> vertices, std::span<const uint32_t> triangles, float scale = 1);

private:
    static float Measure(const Mesh& mesh);
};

}  // namespace Engine
