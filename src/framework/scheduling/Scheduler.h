#pragma once
#include "engine/describe/Class.h"
#include "framework/scheduling/IScheduler.h"

#include <mutex>
#include <vector>

namespace Tambrel {

class Scheduler final : public IScheduler {
public:
    static void Describe(Engine::Describer<Scheduler>& type);

    // The one of the program, made when somebody needs it before the start-up has come to it.
    static IScheduler& Instance();
    static IScheduler* InstanceIfExist();  // null until somebody has asked for `Instance`

    Scheduler();
    ~Scheduler() override;

    void ScheduleMethod(SchedulerTarget target, Method method, float interval, bool isUnscaled) override;
    std::shared_ptr<SchedulerTask> CallMethodWithDelay(SchedulerTarget target, Method method, float delay,
                                                       bool isUnscaled) override;
    void UnscheduleAllMethodForTarget(SchedulerTarget target) override;
    void UnscheduleMethod(SchedulerTarget target, const Method& method) override;
    void UnscheduleTask(const std::shared_ptr<SchedulerTask>& task) override;
    void PauseMethod(SchedulerTarget target, const Method& method) override;
    void UnpauseMethod(SchedulerTarget target, const Method& method) override;
    void PauseAllMethodForTarget(SchedulerTarget target) override;
    void UnpauseAllMethodForTarget(SchedulerTarget target) override;

    // What a frame does: lets the time pass, and calls what is due.
    void Step(float seconds, float unscaledSeconds);

private:
    class Stepper;

    template <class Change>
    void ForEach(const SchedulerTarget& target, const Method* method, const Change& change);

    std::mutex mutex;                                   // of everything below
    std::vector<std::shared_ptr<SchedulerTask>> calls;  // in the order in which they run; only Step takes some away
    std::shared_ptr<Scheduler*> self;                   // empty once this is gone
};

}  // namespace Tambrel
