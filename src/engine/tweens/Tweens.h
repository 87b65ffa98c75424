#pragma once

namespace Engine {

enum class TweenPhase { Normal, Late };

// All running tweens.
class Tweens {
public:
    static void Step(TweenPhase phase);
    static void Clear();
};

}  // namespace Engine
