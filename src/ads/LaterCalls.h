#pragma once
#include "engine/core/Event.h"

namespace Ads {

// Calls on the scheduler that end with their owner. They may be added from any thread and run on the main one.
class LaterCalls {
public:
    LaterCalls() = default;
    LaterCalls(const LaterCalls&) = delete;
    LaterCalls& operator=(const LaterCalls&) = delete;
    ~LaterCalls() { Cancel(); }

    void AfterGameTime(float seconds, Engine::Delegate<> call);
    void AfterRealTime(float seconds, Engine::Delegate<> call);
    void NextFrame(Engine::Delegate<> call) { AfterRealTime(0, std::move(call)); }
    void OnMainThread(Engine::Delegate<> call);  // at once for those who are on it
    void Cancel();
};

}  // namespace Ads
