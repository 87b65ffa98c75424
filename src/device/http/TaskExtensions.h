#pragma once
#include "engine/tasks/Cancellation.h"
#include "engine/tasks/Task.h"

namespace Tambrel {

// Small waits for code that talks to servers.
class TaskExtensions {
public:
    // A cancellation only ends it early.
    static Engine::Task<> DelayWithoutException(int milliseconds, Engine::CancellationSignal signal);

    // Looks at once, and then every second.
    static Engine::Task<> WaitForInternetReachableAsync(Engine::CancellationSignal signal);

    // For code on the main thread that wants something done later, outside its own call. An empty action does nothing.
    template <class... Arguments>
    static void PostToMainThread(std::type_identity_t<std::function<void(Arguments...)>> action,
                                 Arguments... arguments) {
        if (action) GetSynchronizationContext()([action, arguments...] { action(arguments...); });
    }

    // What posts to the calling thread. Only the main thread has one; elsewhere this is an error.
    using SynchronizationContext = void (*)(std::function<void()> call);
    static SynchronizationContext GetSynchronizationContext();
};

}  // namespace Tambrel
