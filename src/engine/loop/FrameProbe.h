#pragma once
#include <functional>

namespace Engine {

// For measurements: told of each part of a frame when it is done, and of an empty name when a frame begins.
struct FrameProbe {
    static inline std::function<void(const char* name)> onDone;
    static void Begin() { Done(""); }
    static void Done(const char* name) {
        if (onDone) onDone(name);
    }
};

}  // namespace Engine
