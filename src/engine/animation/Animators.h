#pragma once

namespace Engine {

class Animator;

// All enabled animators of the scene, stepped together by the frame loop.
class Animators {
public:
    static void Step(float seconds);
    static void Clear();

private:
    friend class Animator;
    static void Add(Animator& animator);
    static void Remove(Animator& animator);
};

}  // namespace Engine
