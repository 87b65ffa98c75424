#pragma once
#include "engine/core/Event.h"
#include "ui/kit/widgets/CommonAnimation.h"

namespace Kit {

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
