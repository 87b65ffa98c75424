#pragma once

namespace Engine {

// Hands calls from any thread to the frame loop.
class MainThread {
public:
    static void RunPosted();
    static void Clear();
};

}  // namespace Engine
