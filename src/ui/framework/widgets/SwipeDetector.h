#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

#include <cmath>

namespace Tambrel {

// Tells which way a finger swipes, anywhere on the screen. A long drag may hold several swipes.
class SwipeDetector final : public Engine::Component {
public:
    static void Describe(Engine::Describer<SwipeDetector>& type);

    Engine::Event<> onSwipeUp, onSwipeDown, onSwipeLeft, onSwipeRight;

    // Pixels that the finger has come since it went down, or since its last swipe.
    float VerticalMoveValue() const { return std::abs(fingerDownPos.y - fingerUpPos.y); }
    float HorizontalMoveValue() const { return std::abs(fingerDownPos.x - fingerUpPos.x); }

    void OnSwipeUp() { onSwipeUp.Raise(); }
    void OnSwipeDown() { onSwipeDown.Raise(); }
    void OnSwipeLeft() { onSwipeLeft.Raise(); }
    void OnSwipeRight() { onSwipeRight.Raise(); }

private:
    void OnUpdate() override;
    void DetectSwipe();

    // Set in the template
    bool detectSwipeAfterRelease = false;  // else as soon as the finger has come far enough
    float swipeThreshold = 20;             // pixels

    Engine::Vector2 fingerDownPos{0};  // where it is
    Engine::Vector2 fingerUpPos{0};    // where the swipe began
};

}  // namespace Tambrel
