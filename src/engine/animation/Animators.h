#pragma once

namespace Engine {

// All animators of the scene, stepped together by the frame loop.
class Animators {
public:
    static void Step(float seconds);
    static void Clear();
};

}  // namespace Engine
