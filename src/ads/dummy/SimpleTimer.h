#pragma once
#include "engine/core/Event.h"

namespace Ads {

// Counts down by the time that its owner gives it, and says once when it is over.
class SimpleTimer {
public:
    float RemainingTime() const { return remainingTime; }

    void ResetTimer(float duration, Engine::Delegate<> callback = {});  // without a duration it is over at once
    void CustomUpdate(float deltaTime);

private:
    void Finish();

    float remainingTime = 0;
    Engine::Delegate<> onFinish;
};

}  // namespace Ads
