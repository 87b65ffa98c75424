#pragma once

namespace Engine {

// The finger, or the mouse that stands in for it.
class Input {
public:
    static void BeginFrame();
    static void Clear();
};

}  // namespace Engine
