#include "engine/loop/Routine.h"

#include "engine/core/Log.h"
#include "engine/loop/Time.h"
#include "engine/scene/SceneObject.h"

#include <utility>
#include <vector>

namespace Engine {

struct RoutineHandle::Run {
    Run(Component& owner, Routine routine)
        : owner(&owner), object(&owner.Owner()), routine(std::move(routine)) {}

    Ref<Component> owner;
    Ref<SceneObject> object;
    Routine routine;
    bool isStopped = false;
    bool isStepping = false;
    int lastFrame = -1;
};

// A routine may stop itself while it runs, so its frame goes only once it has returned.
static std::vector<std::shared_ptr<RoutineHandle::Run>> running;

void RoutineHandle::Stop() {
    if (const auto stopping = run.lock()) stopping->isStopped = true;
}

bool RoutineHandle::IsRunning() const {
    const auto known = run.lock();
    return known && !known->isStopped;
}

RoutineWait WaitFrame() {
    return {[] { return true; }};
}

RoutineWait WaitSeconds(float seconds) {
    return {[end = Time::Now() + seconds] { return Time::Now() >= end; }};
}

RoutineWait WaitRealSeconds(float seconds) {
    return {[end = Time::SinceLaunch() + seconds] { return Time::SinceLaunch() >= end; }};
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
        if (!promise.isOver || promise.isOver()) {
            promise.isOver = nullptr;
            run.routine.handle.resume();
            if (promise.error) std::rethrow_exception(promise.error);
        }
    } catch (...) {
        Log::Error("A routine ended with an error: " + MessageOf(std::current_exception()), run.owner.Get());
        run.isStopped = true;
    }
    run.isStepping = false;
    if (run.routine.handle.done()) run.isStopped = true;
}

void Routines::StopAll(const Component& owner) {
    for (const auto& run : running) {
        if (run->owner == &owner) run->isStopped = true;
    }
}

void Routines::StopAllOf(const SceneObject& object) {
    for (const auto& run : running) {
        if (run->object == &object) run->isStopped = true;
    }
}

void Routines::Step() {
    // Those started meanwhile have taken their first step already.
    for (size_t i = 0, count = running.size(); i < count && i < running.size(); ++i) {
        const auto run = running[i];
        if (!run->owner) run->isStopped = true;
        if (!run->isStopped && run->lastFrame != Time::FrameCount()) Advance(*run);
    }
    std::erase_if(running, [](const auto& run) { return run->isStopped && !run->isStepping; });
}

void Routines::Clear() { running.clear(); }

RoutineHandle Component::StartRoutine(Routine routine) { return Routines::Start(*this, std::move(routine)); }
void Component::StopAllRoutines() { Routines::StopAll(*this); }

}  // namespace Engine
