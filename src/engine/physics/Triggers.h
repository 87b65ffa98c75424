#pragma once

namespace Engine {

class Collider;

// Finds out who came into a trigger or left it since the last step, and tells both.
class Triggers {
public:
    static void Step();
    static void Forget(const Collider& collider);  // it was switched off: no exit, and a new enter if it comes back
    static void Clear();
};

}  // namespace Engine
