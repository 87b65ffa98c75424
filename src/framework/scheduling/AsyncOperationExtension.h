#pragma once
#include "engine/core/Event.h"
#include "engine/loop/Routine.h"
#include "engine/tasks/Task.h"

namespace Engine {
class WebRequest;
}

// Work over several frames for those who are no components. It runs on the SharedBehaviour: the first step inside the
// call that starts it, then one in each frame. Main thread only.
namespace Tambrel::AsyncOperationExtension {

// A routine that was started here; none when there was no host to run it any more.
class StartedRoutine {
public:
    StartedRoutine() = default;
    bool IsRunning() const { return handle.IsRunning(); }

private:
    friend StartedRoutine StartRoutine(std::function<bool()> iterator, Engine::Delegate<> onFinished);
    friend void StopRoutine(StartedRoutine routine);

    Engine::RoutineHandle handle;
};

// The iterator does one step and answers true, or answers false when none was left.
StartedRoutine StartRoutine(std::function<bool()> iterator, Engine::Delegate<> onFinished = {});
// These wait until it is over, however it ends.
template <class T>
StartedRoutine StartRoutine(Engine::Task<T> operation, Engine::Delegate<> onFinished) {
    return StartRoutine([operation] { return !operation.IsOver(); }, std::move(onFinished));
}
StartedRoutine StartRoutine(std::shared_ptr<const Engine::WebRequest> download, Engine::Delegate<> onFinished);

void StopRoutine(StartedRoutine routine);  // its callback never comes

}  // namespace Tambrel::AsyncOperationExtension
