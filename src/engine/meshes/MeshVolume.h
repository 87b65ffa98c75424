#pragma once
#include "engine/maths/Vector.h"

namespace Engine {

class Mesh;

// How much a closed mesh holds. Shells that reach into each other each count in full.
class MeshVolume {
public:
    static float Calculate(const Mesh& mesh, const Vector3& scale = Vector3(1));

private:
    static float Measure(const Mesh& mesh);
};

}  // namespace Engine
