#pragma once
#include <atomic>
#include <condition_variable>
#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <mutex>
#include <optional>
#include <vector>

namespace Engine {

enum class TaskStatus { Running, Done, Failed, Cancelled };

// What a task, its maker and everyone who waits for it share. Use it through Task.h.
class TaskState {
public:
    TaskState() = default;
    ~TaskState();  // logs an error that nobody looked at
    TaskState(const TaskState&) = delete;
    TaskState& operator=(const TaskState&) = delete;

    TaskStatus Status() const;
    void Wait() const;           // blocks
    void ThrowIfNotDone();       // the task's own error, or Cancelled
    std::exception_ptr Error();  // null when it didn't fail

    // Later, on the main thread when asked for there, otherwise on any worker.
    void WhenOver(std::function<void()> call);
    // False when the task is over already: then the code goes on at once.
    bool Resume(std::coroutine_handle<> code);

    // The first one to end it claims it, stores the value if there is one, and then ends it.
    bool Claim() { return !isClaimed.exchange(true); }
    void End(TaskStatus how, std::exception_ptr error = nullptr);

private:
    struct Waiter {
        std::function<void()> call;
        bool isOnMainThread;
    };
    bool AddWaiter(std::function<void()>& call);
    static void Call(Waiter waiter);

    mutable std::mutex mutex;
    mutable std::condition_variable isOver;
    TaskStatus status = TaskStatus::Running;
    std::exception_ptr error;
    std::vector<Waiter> waiters;
    std::atomic<bool> isClaimed = false;
    bool wasErrorSeen = false;
};

template <class T>
class TaskStateWith final : public TaskState {
public:
    std::optional<T> value;
};
template <>
class TaskStateWith<void> final : public TaskState {};

}  // namespace Engine
