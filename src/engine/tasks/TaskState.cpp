#include "engine/tasks/TaskState.h"

#include "engine/core/Errors.h"
#include "engine/core/Log.h"
#include "engine/tasks/MainThread.h"
#include "engine/tasks/Workers.h"

#include <utility>

namespace Engine {

namespace {

// Code that stands still until it goes on. When it never will, because the game closes, its variables still go.
class Suspended {
public:
    explicit Suspended(std::coroutine_handle<> code) : code(code) {}
    ~Suspended() {
        if (code) code.destroy();
    }
    Suspended(const Suspended&) = delete;
    Suspended& operator=(const Suspended&) = delete;

    void GoOn() { std::exchange(code, nullptr).resume(); }
    void Release() { code = nullptr; }

private:
    std::coroutine_handle<> code;
};

}  // namespace

TaskState::~TaskState() {
    if (error && !wasErrorSeen) Log::Error("A task failed and nobody looked: " + MessageOf(error));
}

TaskStatus TaskState::Status() const {
    std::lock_guard lock(mutex);
    return status;
}

void TaskState::Wait() const {
    std::unique_lock lock(mutex);
    isOver.wait(lock, [this] { return status != TaskStatus::Running; });
}

std::exception_ptr TaskState::Error() {
    std::lock_guard lock(mutex);
    wasErrorSeen = true;
    return error;
}

void TaskState::ThrowIfNotDone() {
    const TaskStatus now = Status();
    if (now == TaskStatus::Running) throw InvalidOperation("The task isn't over yet.");
    if (now == TaskStatus::Failed) std::rethrow_exception(Error());
    if (now == TaskStatus::Cancelled) throw Cancelled();
}

void TaskState::End(TaskStatus how, std::exception_ptr why) {
    std::vector<Waiter> waking;
    {
        std::lock_guard lock(mutex);
        status = how;
        error = std::move(why);
        waking = std::exchange(waiters, {});
        isOver.notify_all();
    }
    for (Waiter& waiter : waking) Call(std::move(waiter));
}

// Never right here: whoever ends a task, such as a clock, must not be held up by those who waited for it.
void TaskState::Call(Waiter waiter) {
    waiter.isOnMainThread ? MainThread::Post(std::move(waiter.call)) : Workers::Run(std::move(waiter.call));
}

bool TaskState::AddWaiter(std::function<void()>& call) {
    std::lock_guard lock(mutex);
    if (status != TaskStatus::Running) return false;
    waiters.push_back({std::move(call), MainThread::IsHere()});
    return true;
}

void TaskState::WhenOver(std::function<void()> call) {
    if (!AddWaiter(call)) Call({std::move(call), MainThread::IsHere()});
}

bool TaskState::Resume(std::coroutine_handle<> code) {
    const auto suspended = std::make_shared<Suspended>(code);
    std::function<void()> call = [suspended] { suspended->GoOn(); };
    if (AddWaiter(call)) return true;
    suspended->Release();
    return false;
}

}  // namespace Engine
