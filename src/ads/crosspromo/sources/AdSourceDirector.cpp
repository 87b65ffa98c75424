/*
 * Runs the loading cycle of one ad source as a task, and ends it by cancelling and then waiting
 * for it. The task, its cancellation source and the shutdown flag together decide whether a new
 * cycle may start.
 */
#include "ads/crosspromo/sources/AdSourceDirector.h"

#include "ads/crosspromo/CrossPromoDebug.h"
#include "engine/text/Format.h"

using namespace Engine;

namespace CrossPromo {

void AdSourceDirector::StartLoadingCycle(ContentProvider& cache) {
    if (isShuttingDown) throw InvalidOperation("Cannot start loading cycle because it's shutting down.");
    if (loadingCycleTask && !loadingCycleTask->IsOver()) return;
    Log("Start loading cycle.");
    // A new source for each cycle, since the one from the last shutdown is already cancelled.
    loadingCycleCancellationTokenSource = {};
    loadingCycleTask = RunAsync(cache, loadingCycleCancellationTokenSource.Signal());
}

Task<> AdSourceDirector::RunAsync(ContentProvider& cache, CancellationSignal signal) {
    try {
        co_await adSource->RunLoadingCycleAsync(cache, signal);
    } catch (const Cancelled&) {
        // That is how it is meant to end.
    } catch (...) {
        // Logged and not passed on, so a failed cycle doesn't make the wait in
        // `ShutdownLoadingCycle` throw.
        CrossPromoDebug::Log(Format("Task exception: {0}", MessageOf(std::current_exception())));
    }
}

Task<> AdSourceDirector::ShutdownLoadingCycle() {
    if (!loadingCycleTask) co_return;
    const Task<> cycle = *loadingCycleTask;
    // Set before the cancelling, so that a start during the wait is refused.
    isShuttingDown = true;
    loadingCycleCancellationTokenSource.Cancel();
    co_await cycle;
    Log("Shutdown loading cycle.");
    loadingCycleTask.reset();
    isShuttingDown = false;
}

void AdSourceDirector::Log(std::string_view message) const {
    CrossPromoDebug::Log(CrossPromoDebug::Tags::AdSource,
                         Format("[{0} Director] {1}", adSource->Identifier(), message));
}

}  // namespace CrossPromo
