#include "framework/scheduling/Scheduler.h"

#include "engine/core/Log.h"
#include "engine/core/Run.h"
#include "engine/loop/Time.h"
#include "engine/scene/SceneObject.h"
#include "engine/tasks/MainThread.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/services/Services.h"
#include "framework/startup/InitQueueService.h"

using namespace Engine;

namespace Tambrel {

namespace {

// Another thread may reset it meanwhile. Phones' libraries have no += for these yet.
void Add(std::atomic<float>& sum, float more) {
    float old = sum;
    while (!sum.compare_exchange_weak(old, old + more)) {
    }
}

}  // namespace

SchedulerTask::SchedulerTask(SchedulerTarget target, Delegate<> method, float interval, bool isNeedUnscaledDeltaTime,
                             bool autoRemove)
    : Target(target),
      Method(std::move(method)),
      Interval(interval),
      AutoRemove(autoRemove),
      IsNeedUnscaledDeltaTime(isNeedUnscaledDeltaTime) {}

void SchedulerTask::CustomUpdate(float deltaTime) {
    if (Paused || isEnded || !Method || Target.IsNull() || Target.IsGone()) return;
    Add(Elapsed, deltaTime);
    if (Elapsed < Interval) return;
    Add(Elapsed, -Interval);  // what is left counts for the next time
    if (AutoRemove) isEnded = true;
    Method();
}

float SchedulerTask::GetRemainingTime() const {
    const float interval = Interval;
    return isEnded ? 0 : std::max(0.0f, std::min(interval, interval - Elapsed));
}

// The scheduler's share in each frame.
class Scheduler::Stepper final : public Component {
public:
    static void Describe(Describer<Stepper>& type) { type.Base<Component>(); }
    std::weak_ptr<Scheduler*> scheduler;

private:
    void OnUpdate() override {
        if (const auto found = scheduler.lock()) (*found)->Step(Time::Delta(), Time::UnscaledDelta());
        else Owner().Destroy();
    }
};

void Scheduler::Describe(Describer<Scheduler>& type) { InitQueueService<IScheduler>(type, -250); }
ENGINE_REGISTER(Scheduler);

static PerRun<std::atomic<IScheduler*>> schedulerInUse;

IScheduler& Scheduler::Instance() {
    if (IScheduler* known = InstanceIfExist()) return *known;
    IScheduler& found = Services::GetOrCreate<IScheduler, Scheduler>();
    *schedulerInUse = &found;
    return found;
}

IScheduler* Scheduler::InstanceIfExist() { return *schedulerInUse; }

// It may be made on any thread, its object in the scene only on the main one.
Scheduler::Scheduler() : self(std::make_shared<Scheduler*>(this)) {
    const auto enterScene = [scheduler = std::weak_ptr(self)] {
        if (scheduler.expired()) return;
        SceneObject& object = SceneObject::Create("Scheduler");
        object.KeepAcrossScenes();
        object.Add<Stepper>().scheduler = scheduler;
    };
    if (MainThread::IsHere()) enterScene();
    else MainThread::Post(enterScene);
}

// Services that end after this one may still ask for it.
Scheduler::~Scheduler() {
    IScheduler* ending = this;
    schedulerInUse->compare_exchange_strong(ending, nullptr);
}

void Scheduler::ScheduleMethod(SchedulerTarget target, Method method, float interval, bool isUnscaled) {
    std::lock_guard lock(mutex);
    bool isKnown = false;
    ForEach(target, &method, [&](SchedulerTask& call) {
        CustomDebug::LogFormat("Scheduler: update interval for method {0} from: {1} to: {2}",
                               "of " + target.ClassName(), call.Interval.load(), interval);
        call.Interval = interval;
        call.Elapsed = 0;
        isKnown = true;
    });
    if (!isKnown) calls.push_back(std::make_shared<SchedulerTask>(target, std::move(method), interval, isUnscaled));
}

std::shared_ptr<SchedulerTask> Scheduler::CallMethodWithDelay(SchedulerTarget target, Method method, float delay,
                                                              bool isUnscaled) {
    std::lock_guard lock(mutex);
    return calls.emplace_back(std::make_shared<SchedulerTask>(target, std::move(method), delay, isUnscaled, true));
}

template <class Change>
void Scheduler::ForEach(const SchedulerTarget& target, const Method* method, const Change& change) {
    for (const auto& call : calls) {
        if (call->isEnded || call->Target.IsGone()) continue;  // its address may be another's by now
        if (call->Target == target && (!method || call->Method == *method)) change(*call);
    }
}

void Scheduler::UnscheduleAllMethodForTarget(SchedulerTarget target) {
    std::lock_guard lock(mutex);
    ForEach(target, nullptr, [](SchedulerTask& call) { call.isEnded = true; });
}

void Scheduler::UnscheduleMethod(SchedulerTarget target, const Method& method) {
    std::lock_guard lock(mutex);
    ForEach(target, &method, [](SchedulerTask& call) { call.isEnded = true; });
}

void Scheduler::UnscheduleTask(const std::shared_ptr<SchedulerTask>& task) {
    std::lock_guard lock(mutex);
    if (task) task->isEnded = true;
}

void Scheduler::PauseMethod(SchedulerTarget target, const Method& method) {
    std::lock_guard lock(mutex);
    ForEach(target, &method, [](SchedulerTask& call) { call.Paused = true; });
}
void Scheduler::UnpauseMethod(SchedulerTarget target, const Method& method) {
    std::lock_guard lock(mutex);
    ForEach(target, &method, [](SchedulerTask& call) { call.Paused = false; });
}
void Scheduler::PauseAllMethodForTarget(SchedulerTarget target) {
    std::lock_guard lock(mutex);
    ForEach(target, nullptr, [](SchedulerTask& call) { call.Paused = true; });
}
void Scheduler::UnpauseAllMethodForTarget(SchedulerTarget target) {
    std::lock_guard lock(mutex);
    ForEach(target, nullptr, [](SchedulerTask& call) { call.Paused = false; });
}

void Scheduler::Step(float seconds, float unscaledSeconds) {
    std::vector<std::shared_ptr<SchedulerTask>> ended;  // their methods may own anything, so they go after the lock
    std::unique_lock lock(mutex);
    size_t kept = 0;
    for (auto& call : calls) {
        if (call->Target.IsGone()) call->isEnded = true;  // also for whoever still holds the task
        if (call->isEnded) ended.push_back(std::move(call));
        else std::swap(calls[kept++], call);
    }
    calls.resize(kept);

    // What is added meanwhile comes behind these, and waits for the next step. Methods run without the lock.
    for (size_t i = 0, count = calls.size(); i < count; ++i) {
        const std::shared_ptr<SchedulerTask> call = calls[i];
        lock.unlock();
        try {
            call->CustomUpdate(call->IsNeedUnscaledDeltaTime ? unscaledSeconds : seconds);
        } catch (...) {
            Log::Error("A scheduled call ended with an error: " + MessageOf(std::current_exception()));
        }
        lock.lock();
    }
}

}  // namespace Tambrel
