#pragma once
#include "engine/describe/Class.h"
#include "engine/maths/Curve.h"
#include "engine/tweens/Tween.h"

namespace Tambrel {

// What a designer can say of any animation.
struct CommonAnimation {
    static void Describe(Engine::Describer<CommonAnimation>& type);

    float duration = 0;
    Engine::Curve curve;
    float delay = 0;
    bool loop = false;
    Engine::TweenLoops loopType = Engine::TweenLoops::Restart;
    bool shouldUseUnscaledDeltaTime = false;

    float Time() const { return duration + delay; }
    void SetupData(const CommonAnimation& other);  // all but how it loops
};

// One that takes a number from here to there.
struct FactorAnimation : CommonAnimation {
    static void Describe(Engine::Describer<FactorAnimation>& type);

    float beginValue = 0, endValue = 0;
};

}  // namespace Tambrel
