#pragma once
#include "engine/core/DateTime.h"
#include "engine/tasks/Cancellation.h"

namespace CrossPromo {

// A cancellation source that may be told at once when to cancel by itself.
class EngineCancellationTokenSource final : public Engine::CancellationSource {
public:
    EngineCancellationTokenSource() = default;
    explicit EngineCancellationTokenSource(int delayMilliseconds)
        : EngineCancellationTokenSource(std::chrono::milliseconds(delayMilliseconds)) {}
    explicit EngineCancellationTokenSource(Engine::TimeSpan delay) {
        CancelAfter(std::chrono::duration<float>(delay).count());
    }
};

}  // namespace CrossPromo
