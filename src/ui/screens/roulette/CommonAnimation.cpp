#include "ui/screens/roulette/CommonAnimation.h"

using namespace Engine;

namespace Tambrel {

void CommonAnimation::Describe(Describer<CommonAnimation>& type) {
    type.Field("duration", &CommonAnimation::duration);
    type.Field("curve", &CommonAnimation::curve);
    type.Field("delay", &CommonAnimation::delay);
    type.Field("loop", &CommonAnimation::loop);
    type.Property<int>(
        "loopType", [](const CommonAnimation& animation) { return static_cast<int>(animation.loopType); },
        [](CommonAnimation& animation, int number) { animation.loopType = static_cast<TweenLoops>(number); });
    type.Field("shouldUseUnscaledDeltaTime", &CommonAnimation::shouldUseUnscaledDeltaTime);
}

void CommonAnimation::SetupData(const CommonAnimation& other) {
    duration = other.duration;
    curve = other.curve;
    delay = other.delay;
    shouldUseUnscaledDeltaTime = other.shouldUseUnscaledDeltaTime;
}

void FactorAnimation::Describe(Describer<FactorAnimation>& type) {
    type.Base<CommonAnimation>();
    type.Field("beginValue", &FactorAnimation::beginValue);
    type.Field("endValue", &FactorAnimation::endValue);
}

}  // namespace Tambrel
