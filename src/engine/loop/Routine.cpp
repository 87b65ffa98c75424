#include "engine/loop/Routine.h"

#include "engine/core/Log.h"
#include "engine/loop/Time.h"
#include "engine/scene/SceneObject.h"

#include <vector>

namespace Engine {

struct RoutineHandle::Run {
    Run(Component& owner, Routine routine) : owner(&owner), object(&owner.Owner()), routine(std::move(routine)) {}

    Ref<Component> owner;
    Ref<SceneObject> object;
    Routine routine;
    bool isStopped = false;
    bool isStepping = false;
    int lastFrame = -1;
};

static std::vector<std::shared_ptr<RoutineHandle::Run>> running;

// Frame times are sums of rounded numbers, so a moment counts as reached a little early.
static constexpr double tolerance = 1e-5;

void RoutineHandle::Stop() {
    if (const auto stopping = run.lock()) Routines::Stop(*stopping);
}

bool RoutineHandle::IsOver() const {
    const auto known = run.lock();
    return !known || known->isStopped;
}

RoutineWait WaitFrame() {
    return {[] { return true; }};
}

RoutineWait WaitSeconds(float seconds) {
    return {[end = Time::Now() + seconds - tolerance] { return Time::Now() >= end; }};
}

RoutineWait WaitRealSeconds(float seconds) {
    return {[end = Time::SinceLaunch() + seconds - tolerance] { return Time::SinceLaunch() >= end; }};
}

RoutineWait WaitUntil(std::function<bool()> condition) { return {std::move(condition)}; }

RoutineHandle Routines::Start(Component& owner, Routine routine) {
    const auto run = std::make_shared<RoutineHandle::Run>(owner, std::move(routine));
    running.push_back(run);
    Advance(*run);

    RoutineHandle handle;
    handle.run = run;
    return handle;
}

void Routines::Advance(RoutineHandle::Run& run) {
    run.lastFrame = Time::FrameCount();
    run.isStepping = true;
    try {
        auto& promise = run.routine.handle.promise();
        if ((!promise.isOver || promise.isOver()) && !run.isStopped) {  // the condition itself may end it
            promise.isOver = nullptr;
            run.routine.handle.resume();
            if (promise.error) std::rethrow_exception(promise.error);
        }
    } catch (...) {
        Log::Error("A routine ended with an error: " + MessageOf(std::current_exception()), run.owner.Get());
        run.isStopped = true;
    }
    run.isStepping = false;
    if (run.isStopped || run.routine.handle.done()) Stop(run);
}

// Its variables go at once, while the component that they may point to is there. One that stops itself returns first.
void Routines::Stop(RoutineHandle::Run& run) {
    run.isStopped = true;
    if (!run.isStepping) run.routine.End();
}

// Variables that go may start or stop others.
template <class Condition>
void Routines::StopWhere(Condition condition) {
    for (size_t i = 0; i < running.size(); ++i) {
        const std::shared_ptr<RoutineHandle::Run> run = running[i];
        if (!run->isStopped && condition(*run)) Stop(*run);
    }
}

void Routines::StopAll(const Component& owner) {
    StopWhere([&](const RoutineHandle::Run& run) { return run.owner == &owner; });
}

void Routines::StopAllOf(const SceneObject& object) {
    StopWhere([&](const RoutineHandle::Run& run) { return run.object == &object; });
}

void Routines::Step() {
    // Those started meanwhile have taken their first step already.
    for (size_t i = 0, count = running.size(); i < count; ++i) {
        const std::shared_ptr<RoutineHandle::Run> run = running[i];
        if (!run->isStopped && run->lastFrame != Time::FrameCount()) Advance(*run);
    }
    std::erase_if(running, [](const auto& run) { return run->isStopped; });
}

void Routines::Clear() {
    StopWhere([](const RoutineHandle::Run&) { return true; });
    running.clear();
}

RoutineHandle Component::StartRoutine(Routine routine) {
    if (owner->IsActive() && !owner->isDestroyed && !isDestroyed) return Routines::Start(*this, std::move(routine));
    Log::Warning("A routine can't start on an object that is inactive or being destroyed.", this);
    return {};
}
void Component::StopAllRoutines() { Routines::StopAll(*this); }

}  // namespace Engine
