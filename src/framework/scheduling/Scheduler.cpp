#include "framework/scheduling/Scheduler.h"

#include "engine/core/Log.h"
#include "engine/loop/Time.h"
#include "engine/scene/SceneObject.h"
#include "engine/tasks/MainThread.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/services/Services.h"
#include "framework/singletons/PerRun.h"
#include "framework/startup/InitQueueService.h"

using namespace Engine;

namespace Tambrel {

struct SchedulerTask::Call {
    SchedulerTarget target;
    IScheduler::Method method;
    std::atomic<float> interval;  // atomic for those who hold the task, and not the lock
    std::atomic<float> elapsed = 0;
    bool isUnscaled;
    bool isOnce;
    std::atomic<bool> isPaused = false;
    std::atomic<bool> isEnded = false;
};

void SchedulerTask::CustomUpdate(float deltaTime) const {
    const std::shared_ptr<Call> waiting = call.lock();
    if (!waiting || waiting->isPaused || waiting->isEnded) return;
    if (waiting->target.IsNull() || waiting->target.IsGone()) return;
    waiting->elapsed += deltaTime;
    if (waiting->elapsed < waiting->interval) return;
    waiting->elapsed -= waiting->interval;  // what is left counts for the next time
    if (waiting->isOnce) waiting->isEnded = true;
    waiting->method();
}

float SchedulerTask::GetRemainingTime() const {
    const std::shared_ptr<Call> waiting = call.lock();
    if (!waiting || waiting->isEnded) return 0;
    return std::max(0.0f, waiting->interval - waiting->elapsed);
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
    ForEach(target, &method, [&](Call& call) {
        CustomDebug::LogFormat("Scheduler: update interval for method {0} from: {1} to: {2}",
                               "of " + target.ClassName(), call.interval.load(), interval);
        call.interval = interval;
        call.elapsed = 0;
        isKnown = true;
    });
    if (!isKnown) Add(target, std::move(method), interval, isUnscaled, false);
}

SchedulerTask Scheduler::CallMethodWithDelay(SchedulerTarget target, Method method, float delay, bool isUnscaled) {
    std::lock_guard lock(mutex);
    return SchedulerTask(Add(target, std::move(method), delay, isUnscaled, true));
}

std::shared_ptr<Scheduler::Call> Scheduler::Add(SchedulerTarget target, Method method, float seconds, bool isUnscaled,
                                                bool isOnce) {
    return calls.emplace_back(new Call{.target = target,
                                       .method = std::move(method),
                                       .interval = seconds,
                                       .isUnscaled = isUnscaled,
                                       .isOnce = isOnce});
}

template <class Change>
void Scheduler::ForEach(const SchedulerTarget& target, const Method* method, const Change& change) {
    for (const auto& call : calls) {
        if (call->isEnded || call->target.IsGone()) continue;  // its address may be another's by now
        if (call->target == target && (!method || call->method == *method)) change(*call);
    }
}

void Scheduler::UnscheduleAllMethodForTarget(SchedulerTarget target) {
    std::lock_guard lock(mutex);
    ForEach(target, nullptr, [](Call& call) { call.isEnded = true; });
}

void Scheduler::UnscheduleMethod(SchedulerTarget target, const Method& method) {
    std::lock_guard lock(mutex);
    ForEach(target, &method, [](Call& call) { call.isEnded = true; });
}

void Scheduler::UnscheduleTask(const SchedulerTask& task) {
    std::lock_guard lock(mutex);
    if (const auto call = task.call.lock()) call->isEnded = true;
}

void Scheduler::PauseMethod(SchedulerTarget target, const Method& method) {
    std::lock_guard lock(mutex);
    ForEach(target, &method, [](Call& call) { call.isPaused = true; });
}
void Scheduler::UnpauseMethod(SchedulerTarget target, const Method& method) {
    std::lock_guard lock(mutex);
    ForEach(target, &method, [](Call& call) { call.isPaused = false; });
}
void Scheduler::PauseAllMethodForTarget(SchedulerTarget target) {
    std::lock_guard lock(mutex);
    ForEach(target, nullptr, [](Call& call) { call.isPaused = true; });
}
void Scheduler::UnpauseAllMethodForTarget(SchedulerTarget target) {
    std::lock_guard lock(mutex);
    ForEach(target, nullptr, [](Call& call) { call.isPaused = false; });
}

void Scheduler::Step(float seconds, float unscaledSeconds) {
    std::vector<std::shared_ptr<Call>> ended;  // their methods may own anything, so they go after the lock
    std::unique_lock lock(mutex);
    size_t kept = 0;
    for (auto& call : calls) {
        if (call->isEnded || call->target.IsGone()) ended.push_back(std::move(call));
        else std::swap(calls[kept++], call);
    }
    calls.resize(kept);

    // What is added meanwhile comes behind these, and waits for the next step. Methods run without the lock.
    for (size_t i = 0, count = calls.size(); i < count; ++i) {
        const std::shared_ptr<Call> call = calls[i];
        lock.unlock();
        try {
            SchedulerTask(call).CustomUpdate(call->isUnscaled ? unscaledSeconds : seconds);
        } catch (...) {
            Log::Error("A scheduled call ended with an error: " + MessageOf(std::current_exception()));
        }
        lock.lock();
    }
}

}  // namespace Tambrel
