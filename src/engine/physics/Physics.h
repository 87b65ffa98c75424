#pragma once

namespace Engine {

// Casts, triggers and bodies.
class Physics {
public:
    static void Step(float seconds);  // simulates, then tells about triggers
    static void Clear();
};

}  // namespace Engine
