#include "attractions/park/DragWithInertia.h"

#include <cmath>
#include <utility>

using namespace Engine;

namespace Kit {

Vector2 DragWithInertia::Step(bool isTouching, const Vector2& pointer, float seconds) {
    const bool wasUnderTouch = std::exchange(isUnderTouch, isTouching);
    if (isTouching) {
        const Vector2 moved = wasUnderTouch ? pointer - previousViewportTouchPosition : Vector2(0);
        previousViewportTouchPosition = pointer;
        viewportVelocity = seconds > 0 ? moved / seconds : Vector2(0);
        return moved;
    }
    if (wasUnderTouch) return Vector2(0);

    viewportVelocity *= std::pow(inertia, seconds);
    if (glm::length(viewportVelocity) <= stopSpeed) viewportVelocity = Vector2(0);
    return viewportVelocity * seconds;
}

}  // namespace Kit
