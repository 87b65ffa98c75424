#pragma once
#include "engine/tweens/Tween.h"
#include "kit/items/UiItemTransition.h"

namespace Kit {

// Fades an item in and out by the canvas group on its object. Without one there is nothing to wait for.
class CrossFadeTransitions final : public UiItemTransition {
public:
    static void Describe(Engine::Describer<CrossFadeTransitions>& type);

    void PlayShowTransition() override;
    void PlayHideTransition() override;

private:
    Engine::Tween FadeTo(float alpha, Engine::Delegate<> onEnd);

    float fadeTime = 0.2f;  // set in the template
    Engine::Tween fadeIn, fadeOut;
};

}  // namespace Kit
