#pragma once
#include "engine/canvas/CanvasGroup.h"
#include "engine/tweens/Tweens.h"

namespace Kit {

// Buttons that come in their own time: what can't be seen can't be tapped.
inline Engine::Tween FadeInButtons(Engine::CanvasGroup& buttons, float seconds) {
    buttons.alpha = 0;
    buttons.catchesTouches = false;
    return Engine::Tweens::For(buttons).FadeTo(1, seconds).Then([group = Engine::Ref(&buttons)] {
        group->catchesTouches = true;
    });
}

}  // namespace Kit
