/*
 * Registers the tween timing with its described fields, and copies one timing's values into
 * another while the target keeps its own way of looping.
 */
#include "ui/kit/widgets/CommonAnimation.h"

using namespace Engine;

namespace Kit {

void CommonAnimation::Describe(Describer<CommonAnimation>& type) {
    ENGINE_FIELDS(CommonAnimation, duration, curve, delay, loop, loopType, shouldUseUnscaledDeltaTime);
}
ENGINE_REGISTER(CommonAnimation);

void CommonAnimation::SetupData(const CommonAnimation& other) {
    duration = other.duration;
    curve = other.curve;
    delay = other.delay;
    shouldUseUnscaledDeltaTime = other.shouldUseUnscaledDeltaTime;
}

}  // namespace Kit
