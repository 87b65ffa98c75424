#pragma once
#include "engine/maths/Vector.h"

namespace Kit {

// Follows a finger, and glides on when it is lifted. All in viewport units.
class DragWithInertia {
public:
    DragWithInertia() = default;
    // `inertia` is the share of the speed that is left after a second.
    DragWithInertia(float inertia, float stopSpeed) : inertia(inertia), stopSpeed(stopSpeed) {}

    // Once a frame; how far it has moved in it.
    Engine::Vector2 Step(bool isTouching, const Engine::Vector2& pointer, float seconds);

private:
    float inertia = 0, stopSpeed = 0;
    bool isUnderTouch = false;
    Engine::Vector2 previousViewportTouchPosition{0}, viewportVelocity{0};
};

}  // namespace Kit
