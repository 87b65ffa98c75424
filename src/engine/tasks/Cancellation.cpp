#include "engine/tasks/Cancellation.h"

#include "engine/core/Log.h"
#include "engine/tasks/MainThread.h"
#include "engine/tasks/Timers.h"

#include <utility>

namespace Engine {

struct CancellationSignal::State {
    std::mutex mutex;
    bool isCancelled = false;
    Event<> cancelled;
};

bool CancellationSignal::IsCancelled() const {
    if (!state) return false;
    std::lock_guard lock(state->mutex);
    return state->isCancelled;
}

void CancellationSignal::ThrowIfCancelled() const {
    if (IsCancelled()) throw Cancelled();
}

Subscription CancellationSignal::OnCancel(std::function<void()> call) const {
    if (!state) return {};
    {
        std::lock_guard lock(state->mutex);
        if (!state->isCancelled) return state->cancelled.Subscribe(std::move(call));
    }
    call();
    return {};
}

CancellationSource::CancellationSource() { signal.state = std::make_shared<CancellationSignal::State>(); }

CancellationSource::CancellationSource(std::initializer_list<CancellationSignal> linked) : CancellationSource() {
    for (const CancellationSignal& other : linked) {
        links.push_back(other.OnCancel([state = signal.state] { Cancel(state); }));
    }
}

void CancellationSource::Cancel() const { Cancel(signal.state); }

void CancellationSource::Cancel(const std::shared_ptr<CancellationSignal::State>& state) {
    {
        std::lock_guard lock(state->mutex);
        if (std::exchange(state->isCancelled, true)) return;
    }
    // Whoever cancels, be it a clock, has nothing to do with their errors.
    state->cancelled.RaiseToEach(
        [] { Log::Error("A call on cancelling failed: " + MessageOf(std::current_exception())); });
}

void CancellationSource::CancelAfter(float seconds) const {
    const auto ring = [weak = std::weak_ptr(signal.state)] {
        if (const auto state = weak.lock()) Cancel(state);
    };
    Timers::AddOnWallClock(seconds, ring);
    // A stepped clock may run faster than the one on the wall.
    if (MainThread::IsHere()) Timers::AddOnMainThread(seconds, ring);
}

}  // namespace Engine
