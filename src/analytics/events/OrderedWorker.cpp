/*
 * Runs queued calls in order on a borrowed worker thread. Run appends a call and starts a worker
 * if there is none; the worker takes calls until the queue is empty.
 */
#include "analytics/events/OrderedWorker.h"

#include "engine/core/Errors.h"
#include "engine/core/Log.h"
#include "engine/tasks/Workers.h"

#include <deque>
#include <mutex>
#include <utility>

using namespace Engine;

namespace Analytics {

struct OrderedWorker::Queue {
    std::mutex mutex;
    std::deque<std::function<void()>> calls;
    bool hasWorker = false;

    std::function<void()> TakeNext() {
        std::lock_guard lock(mutex);
        // Cleared under the lock that Run pushes under, so a new call is either seen here or
        // starts a new worker.
        hasWorker = !calls.empty();
        if (!hasWorker) return nullptr;
        std::function<void()> call = std::move(calls.front());
        calls.pop_front();
        return call;
    }

    void Work() {
        while (const std::function<void()> call = TakeNext()) {
            try {
                call();
            } catch (...) {
                Log::Error("An event couldn't be sent: " + MessageOf(std::current_exception()));
            }
        }
    }
};

OrderedWorker::OrderedWorker() : queue(std::make_shared<Queue>()) {}

void OrderedWorker::Run(std::function<void()> call) {
    std::unique_lock lock(queue->mutex);
    queue->calls.push_back(std::move(call));
    if (std::exchange(queue->hasWorker, true)) return;
    // Released first, so that the worker can lock the mutex at once.
    lock.unlock();
    // The captured pointer keeps the queue alive after the OrderedWorker is gone.
    Workers::Run([queue = queue] { queue->Work(); });
}

}  // namespace Analytics
