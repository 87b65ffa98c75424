/*
 * Turns stored timing and two end values into a running tween. Play leaves the settings unchanged,
 * so one of them can start several tweens, and the handler given to each is what a caller later
 * stops it by.
 */
#include "kit/widgets/FactorAnimation.h"

#include "engine/tweens/Tweens.h"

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

namespace {

TweenLoops TweenLoopsOf(LoopType type) {
    if (type == LoopType::Yoyo) return TweenLoops::Yoyo;
    // A value outside the enum falls back to Restart.
    return type == LoopType::Incremental ? TweenLoops::Incremental : TweenLoops::Restart;
}

}  // namespace

void FactorAnimation::Describe(Describer<FactorAnimation>& type) {
    type.Base<CommonAnimation>();
    ENGINE_FIELDS(FactorAnimation, beginValue, endValue);
}
ENGINE_REGISTER(FactorAnimation);

void FactorAnimation::SetupData(const FactorAnimation& other) {
    CommonAnimation::SetupData(other);
    beginValue = other.beginValue;
    endValue = other.endValue;
}

void FactorAnimation::Play(Delegate<float> setter, TweenTag handler, Delegate<> callback, bool isReversed) const {
    // Reversing swaps the ends but not the curve: 0 to 1 becomes 1 to 0, and a curve that starts
    // slowly still does.
    const float from = isReversed ? endValue : beginValue, to = isReversed ? beginValue : endValue;
    const Tween tween = Tweens::Value(from, to, duration, std::move(setter)).Delayed(delay).Eased(curve);
    tween.Tagged(std::move(handler)).Then(std::move(callback));
    if (shouldUseUnscaledDeltaTime) tween.Unscaled();
    // An endless tween doesn't reach the end at which the callback is due.
    if (loop) tween.Endless(TweenLoopsOf(loopType));
}

}  // namespace Kit
