#include "engine/tasks/MainThread.h"

#include "engine/core/Errors.h"
#include "engine/core/Log.h"
#include "engine/tasks/Timers.h"
#include "engine/tasks/Workers.h"

#include <atomic>
#include <deque>
#include <mutex>
#include <thread>
#include <utility>

namespace Engine {

namespace {

// Static variables are made on the main thread, but for phones.
std::atomic<std::thread::id> mainThread = std::this_thread::get_id();

// Lives as long as the process: a worker may post at the very end.
struct Queue {
    std::mutex mutex;
    std::deque<std::function<void()>> calls;

    std::deque<std::function<void()>> TakeAll() {
        std::lock_guard lock(mutex);
        return std::exchange(calls, {});
    }
};
Queue& TheQueue() {
    static auto* queue = new Queue;
    return *queue;
}

}  // namespace

void MainThread::Post(std::function<void()> call) {
    if (!call) throw ArgumentMissing("call");
    Queue& queue = TheQueue();
    std::lock_guard lock(queue.mutex);
    queue.calls.push_back(std::move(call));
}

void MainThread::SetHere() { mainThread = std::this_thread::get_id(); }

bool MainThread::IsHere() { return std::this_thread::get_id() == mainThread; }

void MainThread::RunPosted() {
    Timers::RingOnMainThread();
    std::deque<std::function<void()>> calls = TheQueue().TakeAll();
    while (!calls.empty()) {
        const std::function<void()> call = std::move(calls.front());
        calls.pop_front();
        try {
            call();
        } catch (...) {
            Log::Error("A call that was posted to the main thread failed: " + MessageOf(std::current_exception()));
        }
    }
}

void MainThread::Clear() {
    Timers::Clear();
    Workers::Finish();
    // Code that waited ends here, and whoever waited for that code as well.
    while (!TheQueue().TakeAll().empty()) {
    }
}

}  // namespace Engine
