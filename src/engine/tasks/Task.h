#pragma once
#include "engine/core/Errors.h"
#include "engine/tasks/TaskState.h"

namespace Engine {

// Work that ends some time later, with a value, with an error, or cancelled. As a coroutine:
//
//     Task<Picture> Shop::LoadPicture(std::string address) {
//         const std::string bytes = co_await Download(address);            // others go on meanwhile
//         co_return co_await RunOnWorker([bytes] { return Decode(bytes); });
//     }
//
// It starts at once: everything up to the first real wait runs in the caller's call. After a wait on the main thread
// it goes on there, at most one step a frame; after one on a worker, on any worker. Several may wait for the same task.
//
// A coroutine keeps copies of its parameters, but not of what a lambda captured, nor of `this`: pass what it needs by
// value.
template <class T = void>
class Task;

// For work that is done by callbacks: make a source, hand out its task, and end it later from any thread.
// A source that goes without having ended its task cancels it.
template <class T = void>
class TaskSource {
public:
    TaskSource() : owner(std::make_shared<Owner>()) {}

    Engine::Task<T> Task() const { return Engine::Task<T>(owner->state); }

    // False when it had ended already; then nothing changes.
    template <class... V>
    bool TrySet(V&&... value) const {
        TaskStateWith<T>& state = *owner->state;
        if (!state.Claim()) return false;
        if constexpr (!std::is_void_v<T>) state.value.emplace(std::forward<V>(value)...);
        else static_assert(sizeof...(V) == 0, "This task has no value.");
        state.End(TaskStatus::Done);
        return true;
    }
    bool TrySetError(std::exception_ptr error) const {
        if (!owner->state->Claim()) return false;
        owner->state->End(TaskStatus::Failed, std::move(error));
        return true;
    }
    bool TryCancel() const { return owner->TryCancel(); }

private:
    struct Owner {
        std::shared_ptr<TaskStateWith<T>> state = std::make_shared<TaskStateWith<T>>();
        ~Owner() { TryCancel(); }
        bool TryCancel() const {
            if (!state->Claim()) return false;
            state->End(TaskStatus::Cancelled);
            return true;
        }
    };
    std::shared_ptr<Owner> owner;
};

template <class T>
class Task {
public:
    struct promise_type;  // what makes a function with this result a coroutine

    // One that has ended already.
    template <class... V>
    static Task From(V&&... value) {
        const TaskSource<T> source;
        source.TrySet(std::forward<V>(value)...);
        return source.Task();
    }

    TaskStatus Status() const { return state->Status(); }
    bool IsOver() const { return Status() != TaskStatus::Running; }

    // Blocks until it is over, then gives the value or raises its error. On the main thread only for what workers and
    // web transfers do: what has to go on there itself would never come.
    T Get() const {
        state->Wait();
        return Result();
    }
    // The same for a task that is over; an error while it runs.
    T Result() const {
        state->ThrowIfNotDone();
        if constexpr (!std::is_void_v<T>) return *state->value;
    }
    // Why it failed, or null.
    std::exception_ptr Error() const { return state->Error(); }

    // Calls back however it ends; from the main thread there, in a later step.
    void WhenOver(std::function<void()> call) const { state->WhenOver(std::move(call)); }

    // For `co_await`.
    bool await_ready() const { return IsOver(); }
    bool await_suspend(std::coroutine_handle<> code) const { return state->Resume(code); }
    T await_resume() const { return Result(); }

private:
    friend class TaskSource<T>;
    explicit Task(std::shared_ptr<TaskStateWith<T>> state) : state(std::move(state)) {}

    std::shared_ptr<TaskStateWith<T>> state;
};

namespace Details {

template <class T>
struct TaskResult {
    std::optional<T> value;
    template <class V>
    void return_value(V&& given) {
        value.emplace(std::forward<V>(given));
    }
    void HandTo(const TaskSource<T>& source) { source.TrySet(std::move(*value)); }
};
template <>
struct TaskResult<void> {
    void return_void() const {}
    void HandTo(const TaskSource<void>& source) const { source.TrySet(); }
};

}  // namespace Details

template <class T>
struct Task<T>::promise_type : Details::TaskResult<T> {
    TaskSource<T> source;
    std::exception_ptr error;

    Task get_return_object() const { return source.Task(); }
    std::suspend_never initial_suspend() const { return {}; }
    void unhandled_exception() {
        try {
            throw;
        } catch (const Cancelled&) {
            source.TryCancel();
        } catch (...) {
            error = std::current_exception();
        }
    }
    // The task is over once the coroutine's variables are gone.
    std::suspend_never final_suspend() noexcept {
        if (error) source.TrySetError(std::move(error));
        else if (!source.Task().IsOver()) this->HandTo(source);
        return {};
    }
};

}  // namespace Engine
