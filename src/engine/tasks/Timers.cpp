#include "engine/tasks/Timers.h"

#include "engine/core/Run.h"
#include "engine/loop/Time.h"

#include <algorithm>
#include <chrono>
#include <condition_variable>
#include <mutex>
#include <thread>
#include <utility>
#include <vector>

namespace Engine {

namespace {

struct Timer {
    double end;
    std::function<void()> ring;
};

double WallClock() {
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

// Without a running engine nobody steps its clock.
double MainClock() { return Run::Settings() ? Time::SinceLaunch() : WallClock(); }

// Takes out those whose time has come, earliest first.
std::vector<Timer> TakeDue(std::vector<Timer>& timers, double now) {
    const auto due = std::stable_partition(timers.begin(), timers.end(), [&](const Timer& t) { return t.end > now; });
    std::vector<Timer> taken(std::make_move_iterator(due), std::make_move_iterator(timers.end()));
    timers.erase(due, timers.end());
    std::ranges::stable_sort(taken, {}, &Timer::end);
    return taken;
}

struct Clocks {
    std::mutex mutex;
    std::condition_variable hasChanged;
    std::vector<Timer> onMainThread, onWallClock;
    bool hasThread = false;

    void Watch() {
        std::unique_lock lock(mutex);
        while (true) {
            std::vector<Timer> due = TakeDue(onWallClock, WallClock());
            if (!due.empty()) {
                lock.unlock();
                for (const Timer& timer : due) timer.ring();
                due.clear();
                lock.lock();
            } else if (onWallClock.empty()) {
                hasChanged.wait(lock);
            } else {
                const double next = std::ranges::min(onWallClock, {}, &Timer::end).end;
                constexpr double mostSeconds = 3600;  // the library's clock can't count to the end of time
                hasChanged.wait_for(lock, std::chrono::duration<double>(std::min(next - WallClock(), mostSeconds)));
            }
        }
    }
};
Clocks& TheClocks() {
    static auto* clocks = new Clocks;  // its thread runs until the process ends
    return *clocks;
}

}  // namespace

void Timers::AddOnMainThread(float seconds, std::function<void()> ring) {
    Clocks& clocks = TheClocks();
    std::lock_guard lock(clocks.mutex);
    clocks.onMainThread.push_back({MainClock() + seconds, std::move(ring)});
}

void Timers::AddOnWallClock(float seconds, std::function<void()> ring) {
    Clocks& clocks = TheClocks();
    std::lock_guard lock(clocks.mutex);
    clocks.onWallClock.push_back({WallClock() + seconds, std::move(ring)});
    if (!std::exchange(clocks.hasThread, true)) std::thread([&clocks] { clocks.Watch(); }).detach();
    clocks.hasChanged.notify_one();
}

void Timers::RingOnMainThread() {
    Clocks& clocks = TheClocks();
    std::unique_lock lock(clocks.mutex);
    constexpr double rounding = 1e-5;  // frame times are sums of rounded numbers
    const std::vector<Timer> due = TakeDue(clocks.onMainThread, MainClock() + rounding);
    lock.unlock();
    for (const Timer& timer : due) timer.ring();
}

void Timers::Clear() {
    Clocks& clocks = TheClocks();
    std::unique_lock lock(clocks.mutex);
    const std::vector<Timer> main = std::exchange(clocks.onMainThread, {});
    const std::vector<Timer> wall = std::exchange(clocks.onWallClock, {});
    lock.unlock();  // what they hold may start new ones while it goes
}

}  // namespace Engine
