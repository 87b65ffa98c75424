#include "ads/dummy/SimpleTimer.h"

#include "engine/maths/Numbers.h"

namespace Ads {

void SimpleTimer::ResetTimer(float duration, Engine::Delegate<> callback) {
    remainingTime = duration;
    onFinish = std::move(callback);
    if (Engine::AboutEqual(duration, 0.0f)) Finish();
}

void SimpleTimer::CustomUpdate(float deltaTime) {
    if (remainingTime <= 0) return;
    remainingTime -= deltaTime;
    if (remainingTime <= 0) Finish();
}

void SimpleTimer::Finish() {
    remainingTime = 0;
    std::exchange(onFinish, nullptr)();
}

}  // namespace Ads
