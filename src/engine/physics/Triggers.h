#pragma once

namespace Engine {

// Finds out who came into a trigger or left it since the last step, and tells both.
class Triggers {
public:
    static void Step();
    static void Clear();
};

}  // namespace Engine
