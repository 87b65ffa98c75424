#include "ui/framework/widgets/SwipeDetector.h"

#include "engine/input/Input.h"

#include <cmath>

using namespace Engine;

namespace Tambrel {

void SwipeDetector::Describe(Describer<SwipeDetector>& type) {
    type.Base<Component>();
    type.Field("detectSwipeAfterRelease", &SwipeDetector::detectSwipeAfterRelease);
    type.Field("swipeThreshold", &SwipeDetector::swipeThreshold);
}
ENGINE_REGISTER(SwipeDetector);

void SwipeDetector::OnUpdate() {
    for (const Touch& touch : std::vector(Input::Touches())) {
        if (touch.phase == TouchPhase::Began) swipeStart = touch.position;
        const bool counts =
            touch.phase == TouchPhase::Ended || (touch.phase == TouchPhase::Moved && !detectSwipeAfterRelease);
        if (counts) DetectSwipe(touch.position);
    }
}

void SwipeDetector::DetectSwipe(const Vector2& finger) {
    const Vector2 way = finger - swipeStart;
    const Vector2 length = glm::abs(way);
    if (length.x == length.y || std::max(length.x, length.y) <= swipeThreshold) return;
    swipeStart = finger;
    if (length.y > length.x) (way.y > 0 ? onSwipeUp : onSwipeDown).Raise();
    else (way.x > 0 ? onSwipeRight : onSwipeLeft).Raise();
}

}  // namespace Tambrel
