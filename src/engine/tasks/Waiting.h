#pragma once
#include "engine/tasks/Cancellation.h"
#include "engine/tasks/Task.h"

#include <type_traits>

namespace Engine {

// On the main thread the seconds pass with the frames, whatever the time scale, and 0 waits for the next one.
// Elsewhere they pass on the clock on the wall.
Task<> Delay(float seconds, CancellationSignal signal = {});

// Waits for all, also when some fail. One error is raised as it is, several as SeveralErrors.
Task<> WhenAll(std::vector<Task<>> tasks);
template <class T>
Task<std::vector<T>> WhenAll(std::vector<Task<T>> tasks);

// Runs the function on a thread of its own, for what takes long or blocks; a coroutine goes on there as well.
// It must not need the main thread, which may be waiting for it.
template <class Function>
auto RunOnWorker(Function work);

// Implementation.

// `co_await GoToWorker()` in a coroutine goes on on a worker.
struct GoToWorker {
    bool await_ready() const { return false; }
    void await_suspend(std::coroutine_handle<> code) const;
    void await_resume() const {}
};

namespace Details {

template <class T>
struct Unwrapped {
    using Type = T;
    static constexpr bool isTask = false;
};
template <class T>
struct Unwrapped<Task<T>> {
    using Type = T;
    static constexpr bool isTask = true;
};

}  // namespace Details

template <class Function>
auto RunOnWorker(Function work) {
    using Result = Details::Unwrapped<std::invoke_result_t<Function&>>;
    return [](Function work) -> Task<typename Result::Type> {
        co_await GoToWorker();
        if constexpr (Result::isTask) co_return co_await work();
        else co_return work();
    }(std::move(work));
}

template <class T>
Task<std::vector<T>> WhenAll(std::vector<Task<T>> tasks) {
    std::vector<Task<>> ends;
    for (const Task<T>& task : tasks) {
        ends.push_back([](Task<T> task) -> Task<> { co_await task; }(task));
    }
    co_await WhenAll(std::move(ends));
    std::vector<T> results;
    for (const Task<T>& task : tasks) results.push_back(task.Result());
    co_return results;
}

}  // namespace Engine
