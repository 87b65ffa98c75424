#pragma once
#include "engine/maths/Vector.h"

namespace Engine {

class SceneObject;

// A picture stuck onto a thing, such as the dent of a hit.
class Decal {
public:
    // Copies the template as a child of the receiver, at a point of its surface (in the world) and facing along the
    // surface's normal. Size and roll are the template's.
    static SceneObject& Put(const SceneObject& decal, SceneObject& receiver, const Vector3& point,
                            const Vector3& normal);
};

}  // namespace Engine
