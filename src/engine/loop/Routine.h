#pragma once
#include "engine/core/Ref.h"

#include <coroutine>
#include <functional>
#include <memory>
#include <utility>

namespace Engine {

class Component;
class SceneObject;

// Code of a component that stretches over several frames:
//
//     Routine Judge::ShowScore() {
//         co_await WaitSeconds(0.5f);
//         table->Raise();
//         co_await WaitUntil([this] { return table->IsUp(); });
//     }
//     ...
//     StartRoutine(ShowScore());
//
// It may also wait for another routine that was started, and for a Task, whose value it gets.
// It ends when its object is deactivated or its component destroyed; disabling the component alone doesn't stop it.
class Routine {
public:
    struct promise_type;
    using Handle = std::coroutine_handle<promise_type>;

    explicit Routine(Handle handle) : handle(handle) {}
    Routine(Routine&& other) noexcept : handle(std::exchange(other.handle, nullptr)) {}
    Routine& operator=(Routine&&) = delete;
    ~Routine() { End(); }

private:
    friend class Routines;
    void End() {
        if (const Handle ending = std::exchange(handle, nullptr)) ending.destroy();
    }

    Handle handle;
};

// What a routine waits for. Told once a frame; true lets the routine go on.
struct RoutineWait {
    std::function<bool()> isOver;

    bool await_ready() const { return false; }
    void await_suspend(Routine::Handle routine);
    void await_resume() const {}
};

RoutineWait WaitFrame();
RoutineWait WaitSeconds(float seconds);  // of game time
RoutineWait WaitRealSeconds(float seconds);
RoutineWait WaitUntil(std::function<bool()> condition);

struct Routine::promise_type {
    std::function<bool()> isOver;
    std::exception_ptr error;

    Routine get_return_object() { return Routine(Handle::from_promise(*this)); }
    std::suspend_always initial_suspend() const { return {}; }
    std::suspend_always final_suspend() const noexcept { return {}; }
    void return_void() const {}
    void unhandled_exception() { error = std::current_exception(); }

    RoutineWait await_transform(RoutineWait wait) const { return wait; }

    // Whatever else ends some time is looked at once a frame as well, so that the routine never runs out of turn.
    template <class Awaited>
    auto await_transform(Awaited awaited) const {
        struct Wait {
            Awaited awaited;
            bool await_ready() const { return awaited.IsOver(); }
            void await_suspend(Handle routine) const {
                routine.promise().isOver = [awaited = awaited] { return awaited.IsOver(); };
            }
            auto await_resume() const { return awaited.await_resume(); }
        };
        return Wait{std::move(awaited)};
    }
};

inline void RoutineWait::await_suspend(Routine::Handle routine) { routine.promise().isOver = std::move(isOver); }

// Stops one routine, or tells whether it still runs.
class RoutineHandle {
public:
    RoutineHandle() = default;
    void Stop();
    bool IsRunning() const { return !IsOver(); }

    // For `co_await` in another routine.
    bool IsOver() const;
    void await_resume() const {}

    struct Run;

private:
    friend class Routines;
    std::weak_ptr<Run> run;
};

// All running routines. The frame loop steps them after the updates.
class Routines {
public:
    static RoutineHandle Start(Component& owner, Routine routine);
    static void StopAll(const Component& owner);
    static void StopAllOf(const SceneObject& object);
    static void Step();
    static void Clear();

private:
    friend class RoutineHandle;
    static void Advance(RoutineHandle::Run& run);
    static void Stop(RoutineHandle::Run& run);
    template <class Condition>
    static void StopWhere(Condition condition);
};

}  // namespace Engine
