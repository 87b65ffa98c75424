#include "device/http/TaskExtensions.h"

#include "engine/app/Application.h"
#include "engine/core/Log.h"
#include "engine/tasks/MainThread.h"
#include "engine/tasks/Waiting.h"

using namespace Engine;

namespace Tambrel {

Task<> TaskExtensions::DelayWithoutException(int milliseconds, CancellationSignal signal) {
    try {
        co_await Delay(static_cast<float>(milliseconds) / 1000, signal);
    } catch (const Cancelled&) {
        // The caller looks at its signal.
    }
}

Task<> TaskExtensions::WaitForInternetReachableAsync(CancellationSignal signal) {
    while (Application::Reachability() == Engine::Reachability::None) co_await Delay(1, signal);
}

TaskExtensions::SynchronizationContext TaskExtensions::GetSynchronizationContext() {
    if (MainThread::IsHere()) return &MainThread::Post;
    constexpr const char* message = "Current SynchronizationContext is null.";
    Log::Error(message);
    throw InvalidOperation(message);
}

}  // namespace Tambrel
