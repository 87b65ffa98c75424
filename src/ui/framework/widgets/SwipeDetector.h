#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Tambrel {

// Tells which way a finger swipes, anywhere on the screen. A long drag may hold several swipes.
class SwipeDetector final : public Engine::Component {
public:
    static void Describe(Engine::Describer<SwipeDetector>& type);

    Engine::Event<> onSwipeUp, onSwipeDown, onSwipeLeft, onSwipeRight;

private:
    void OnUpdate() override;
    void DetectSwipe(const Engine::Vector2& finger);

    // Set in the template
    bool detectSwipeAfterRelease = false;  // else as soon as the finger has come far enough
    float swipeThreshold = 20;             // pixels

    Engine::Vector2 swipeStart{0};
};

}  // namespace Tambrel
