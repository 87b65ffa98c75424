/*
 * Turns timers, other tasks and the worker pool into things a coroutine can await: Delay ends its
 * task by timer or cancellation, WhenAll gathers failures before it throws, and GoToWorker resumes
 * the coroutine on a worker thread.
 */
#include "engine/tasks/Waiting.h"

#include "engine/tasks/MainThread.h"
#include "engine/tasks/Timers.h"
#include "engine/tasks/Workers.h"

namespace Engine {

Task<> Delay(float seconds, CancellationSignal signal) {
    struct Waiting {
        TaskSource<> source;
        Subscription cancelling;
    };
    const auto waiting = std::make_shared<Waiting>();
    // Captures the source and not `waiting`, which owns this subscription and would then keep
    // itself alive.
    waiting->cancelling = signal.OnCancel([source = waiting->source] { source.TryCancel(); });
    const auto ring = [waiting] { waiting->source.TrySet(); };
    MainThread::IsHere() ? Timers::AddOnMainThread(seconds, ring) : Timers::AddOnWallClock(seconds, ring);
    return waiting->source.Task();
}

Task<> WhenAll(std::vector<Task<>> tasks) {
    std::vector<std::exception_ptr> errors;
    bool isCancelled = false;
    for (const Task<>& task : tasks) {
        try {
            co_await task;
        } catch (const Cancelled&) {
            isCancelled = true;
        } catch (...) {
            errors.push_back(std::current_exception());
        }
    }
    // Errors outrank cancellation: one failed and one cancelled task raise the failure.
    if (errors.size() == 1) std::rethrow_exception(errors.front());
    if (!errors.empty()) throw SeveralErrors(std::move(errors));
    if (isCancelled) throw Cancelled();
}

void GoToWorker::await_suspend(std::coroutine_handle<> code) const {
    Workers::Run([code] { code.resume(); });
}

}  // namespace Engine
