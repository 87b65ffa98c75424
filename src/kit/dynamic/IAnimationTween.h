#pragma once
#include "engine/tweens/Tween.h"

namespace Kit {

// One end of an animation. `None` counts as `Target`.
ENGINE_ENUM(AnimationTargetValueType, int, None = 0, Target = 1, Start = 2)

// Moves one value of one object between its two ends.
class IAnimationTween {
public:
    virtual ~IAnimationTween() = default;
    virtual Engine::Tween Animate(AnimationTargetValueType type) = 0;  // from where it is now
    virtual void ForceSetTargetValue(AnimationTargetValueType type) = 0;
};

}  // namespace Kit
