#include "device/bridge/ThreadDispatcher.h"

#include "engine/bridge/JavaMachine.h"
#include "engine/core/Run.h"
#include "engine/scene/SceneObject.h"

#include <atomic>

using namespace Engine;

namespace Tambrel {

namespace {

// The thread of the dispatcher, while there is one. Kept outside it, as other threads must not look into the scene.
std::atomic<std::thread::id> dispatcherThread;

class JavaAttachment {
public:
    JavaAttachment() {
        if (depth++ > 0) return;
        isOurs = !JavaMachine::IsCurrentThreadAttached();
        if (isOurs) JavaMachine::AttachCurrentThread();
    }
    ~JavaAttachment() {
        if (--depth == 0 && isOurs) JavaMachine::DetachCurrentThread();
    }
    JavaAttachment(const JavaAttachment&) = delete;
    JavaAttachment& operator=(const JavaAttachment&) = delete;

private:
    static inline thread_local int depth = 0;
    bool isOurs = false;
};

[[maybe_unused]] const bool startsEarly = Run::BeforeFirstScene(0, "ThreadDispatcher", &ThreadDispatcher::Initialize);

}  // namespace

void ThreadDispatcher::Initialize() {
    if (dispatcherThread.load() != std::thread::id()) return;
    SceneObject& object = SceneObject::Create("ThreadDispatcher");
    object.KeepAcrossScenes();
    object.Add<ThreadDispatcher>();
}

void ThreadDispatcher::OnWake() { dispatcherThread = std::this_thread::get_id(); }
void ThreadDispatcher::OnDestroy() { dispatcherThread = std::thread::id(); }

bool ThreadDispatcher::IsMainThread(std::thread::id currentThread) {
    const std::thread::id mainThread = dispatcherThread;
    return mainThread == std::thread::id() || mainThread == currentThread;
}

void ThreadDispatcher::CheckThreadAttach(const std::function<void()>& callback) {
    if (IsMainThread(std::this_thread::get_id())) return callback();
    const JavaAttachment attachment;
    callback();
}

}  // namespace Tambrel
