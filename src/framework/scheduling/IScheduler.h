#pragma once
#include "engine/core/Event.h"
#include "engine/describe/TypeNames.h"

#include <atomic>
#include <memory>

namespace Tambrel {

// Who a scheduled call belongs to. When an object of the engine is destroyed, its calls go with it.
class SchedulerTarget {
public:
    template <class T>
    SchedulerTarget(const T* target) : address(target), whole(target), className(&Engine::TypeNames::FullNameOf<T>) {
        if constexpr (std::is_polymorphic_v<T>) {
            whole = dynamic_cast<const void*>(target);
            watched = const_cast<Engine::Object*>(dynamic_cast<const Engine::Object*>(target));
        }
    }
    bool IsGone() const { return watched.IsSet() && !watched; }
    std::string ClassName() const { return className(); }
    bool IsNull() const { return !address; }
    // The same object, by whichever of its bases it is named. Inside the destructor of a base there is no whole object
    // any more, so the base's own address counts as well.
    bool operator==(const SchedulerTarget& other) const { return whole == other.whole || address == other.address; }

private:
    const void* address;
    const void* whole;
    std::string (*className)();
    Engine::Ref<Engine::Object> watched;
};

// A scheduled call, which the scheduler shares with whoever asked for it. Any thread may look at it.
class SchedulerTask {
public:
    SchedulerTask(SchedulerTarget target, Engine::Delegate<> method, float interval, bool isNeedUnscaledDeltaTime,
                  bool autoRemove = false);

    // Lets that much time pass for it, and calls it when it is due. The scheduler does so in every frame.
    void CustomUpdate(float deltaTime);
    // The seconds until it comes; 0 once it has come for the last time or was taken back.
    float GetRemainingTime() const;

    const SchedulerTarget Target;
    const Engine::Delegate<> Method;
    std::atomic<float> Interval;  // seconds
    std::atomic<float> Elapsed = 0;
    const bool AutoRemove;  // it comes once
    std::atomic<bool> Paused = false;
    const bool IsNeedUnscaledDeltaTime;

private:
    friend class Scheduler;
    std::atomic<bool> isEnded = false;
};

// Calls methods on the main thread: after a time, again and again, or just as soon as possible for those who are on
// another thread.
//
//     scheduler.ScheduleMethod(this, {this, &Shop::CountDown}, 1);
//     scheduler.CallMethodWithDelay(this, [this] { Retry(); }, 5);
//     scheduler.UnscheduleAllMethodForTarget(this);      // at the latest in the destructor
//
// All of this works from any thread. Calls run in the order in which they were scheduled, each at most once a frame.
// What is scheduled during a call waits for the next frame; what is unscheduled doesn't run any more.
class IScheduler {
public:
    using Method = Engine::Delegate<>;

    virtual ~IScheduler() = default;

    // Every `interval` seconds; with 0 in every frame. When the target has that method scheduled already, it gets the
    // new interval and starts to wait anew.
    virtual void ScheduleMethod(SchedulerTarget target, Method method, float interval = 0, bool isUnscaled = false) = 0;

    // Once. Unscaled time goes on while the game's time stands still.
    virtual std::shared_ptr<SchedulerTask> CallMethodWithDelay(SchedulerTarget target, Method method, float delay,
                                                               bool isUnscaled = false) = 0;
    std::shared_ptr<SchedulerTask> CallMethodFromMainThread(SchedulerTarget target, Method method) {
        return CallMethodWithDelay(target, std::move(method), 0);
    }

    virtual void UnscheduleAllMethodForTarget(SchedulerTarget target) = 0;
    virtual void UnscheduleMethod(SchedulerTarget target, const Method& method) = 0;
    virtual void UnscheduleTask(const std::shared_ptr<SchedulerTask>& task) = 0;

    // Time stands still for a paused call.
    virtual void PauseMethod(SchedulerTarget target, const Method& method) = 0;
    virtual void UnpauseMethod(SchedulerTarget target, const Method& method) = 0;
    virtual void PauseAllMethodForTarget(SchedulerTarget target) = 0;
    virtual void UnpauseAllMethodForTarget(SchedulerTarget target) = 0;
};

}  // namespace Tambrel
