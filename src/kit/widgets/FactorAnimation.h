#pragma once
#include "engine/core/Event.h"
#include "engine/describe/Class.h"
#include "engine/tweens/Tween.h"

namespace Kit {

ENGINE_ENUM(LoopType, int, Restart = 0, Yoyo = 1, Incremental = 2)

// The timing of a tween, as a field of a component.
struct CommonAnimation {
    static void Describe(Engine::Describer<CommonAnimation>& type);
    virtual ~CommonAnimation() = default;

    virtual float Time() const { return duration + delay; }
    void SetupData(const CommonAnimation& other);  // takes over all but how it loops

    float duration = 0;
    Engine::Curve curve = Engine::Curve::Linear(0, 0, 1, 1);
    float delay = 0;
    bool loop = false;  // without end
    LoopType loopType = LoopType::Restart;
    bool shouldUseUnscaledDeltaTime = false;
};

// A number's way from one value to another, to be played on anything:
//
//     fade.Play([this](float alpha) { group->alpha = alpha; }, this);
struct FactorAnimation : CommonAnimation {
    static void Describe(Engine::Describer<FactorAnimation>& type);

    using CommonAnimation::SetupData;
    void SetupData(const FactorAnimation& other);
    void SetDelay(float value) { delay = value; }

    // `Tweens::Kill(handler)` stops it. The callback comes at its end.
    void Play(Engine::Delegate<float> setter, Engine::TweenTag handler, Engine::Delegate<> callback = {},
              bool isReversed = false) const;

    float beginValue = 0, endValue = 0;
};

}  // namespace Kit
