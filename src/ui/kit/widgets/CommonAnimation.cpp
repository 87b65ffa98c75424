#include "ui/kit/widgets/CommonAnimation.h"

using namespace Engine;

namespace Kit {

void CommonAnimation::Describe(Describer<CommonAnimation>& type) {
    type.Field("duration", &CommonAnimation::duration);
    type.Field("curve", &CommonAnimation::curve);
    type.Field("delay", &CommonAnimation::delay);
    type.Field("loop", &CommonAnimation::loop);
    type.Field("loopType", &CommonAnimation::loopType);
    type.Field("shouldUseUnscaledDeltaTime", &CommonAnimation::shouldUseUnscaledDeltaTime);
}
ENGINE_REGISTER(CommonAnimation);

void CommonAnimation::SetupData(const CommonAnimation& other) {
    duration = other.duration;
    curve = other.curve;
    delay = other.delay;
    shouldUseUnscaledDeltaTime = other.shouldUseUnscaledDeltaTime;
}

}  // namespace Kit
