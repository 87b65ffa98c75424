#pragma once
#include "engine/describe/Enumeration.h"
#include "engine/maths/Curve.h"

namespace Engine {

// How a change speeds up and slows down. In: slow at the start; Out: slow at the end.
// Content stores these by name; `Custom` says that a curve beside it is meant.
ENGINE_ENUM(Ease, int, Custom = 0, Linear = 1, InSine = 2, OutSine, InOutSine, InQuad, OutQuad, InOutQuad, InCubic,
            OutCubic, InOutCubic, InQuart, OutQuart, InOutQuart, InQuint, OutQuint, InOutQuint, InExpo, OutExpo,
            InOutExpo, InCirc, OutCirc, InOutCirc, InElastic, OutElastic, InOutElastic, InBack, OutBack, InOutBack,
            InBounce, OutBounce, InOutBounce)

inline constexpr Ease defaultEase = Ease::OutQuad;

// The share of the change that is done after this share of the time. Exactly 0 and 1 at the ends; elastic and back
// eases go beyond both in between. `Custom` without its curve is linear.
float EaseAt(Ease ease, float time);

// What a designer chose: one of the eases above, or a curve from 0 to 1 of their own.
struct EaseChoice {
    Ease ease = defaultEase;
    Curve curve;

    EaseChoice() = default;
    EaseChoice(Ease ease) : ease(ease) {}
    EaseChoice(Curve curve) : ease(Ease::Custom), curve(std::move(curve)) {}
    EaseChoice(Ease ease, Curve curve) : ease(ease), curve(std::move(curve)) {}  // the curve counts for `Custom` only

    float At(float time) const;
};

}  // namespace Engine
