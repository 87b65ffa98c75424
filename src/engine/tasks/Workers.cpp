#include "engine/tasks/Workers.h"

#include "engine/core/Errors.h"
#include "engine/core/Log.h"
#include "engine/core/Run.h"

#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>

namespace Engine {

namespace {

// Lives as long as the process, so that a thread that still runs at the end finds it.
struct Pool {
    std::mutex mutex;
    std::condition_variable hasWork, isIdle;
    std::deque<std::function<void()>> calls;
    size_t waiting = 0;     // threads with nothing to do
    size_t unfinished = 0;  // calls that wait or run

    void Work() {
        std::unique_lock lock(mutex);
        while (true) {
            ++waiting;
            hasWork.wait(lock, [this] { return !calls.empty(); });
            --waiting;
            std::function<void()> call = std::move(calls.front());
            calls.pop_front();
            lock.unlock();
            try {
                call();
            } catch (...) {
                Log::Error("A worker's call failed: " + MessageOf(std::current_exception()));
            }
            call = nullptr;  // what it holds goes before the call counts as finished
            lock.lock();
            if (!--unfinished) isIdle.notify_all();
        }
    }
};
Pool& ThePool() {
    static auto* pool = new Pool;
    return *pool;
}

}  // namespace

void Workers::Run(std::function<void()> call) {
    Pool& pool = ThePool();
    std::unique_lock lock(pool.mutex);
    pool.calls.push_back(std::move(call));
    ++pool.unfinished;
    if (pool.waiting < pool.calls.size()) std::thread([&pool] { pool.Work(); }).detach();
    lock.unlock();  // or the one who wakes would have to wait, and be woken again
    pool.hasWork.notify_one();
}

bool Workers::AreIdle() {
    Pool& pool = ThePool();
    std::lock_guard lock(pool.mutex);
    return !pool.unfinished;
}

void Workers::Finish() {
    Pool& pool = ThePool();
    std::unique_lock lock(pool.mutex);
    if (!pool.isIdle.wait_for(lock, Run::PatienceAtEnd(), [&] { return !pool.unfinished; })) {
        Log::Warning("A worker is still busy while the game closes.");
    }
}

}  // namespace Engine
