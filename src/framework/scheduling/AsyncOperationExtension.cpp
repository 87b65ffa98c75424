#include "framework/scheduling/AsyncOperationExtension.h"

#include "engine/web/WebRequest.h"
#include "framework/scheduling/SharedBehaviour.h"

using namespace Engine;

namespace Tambrel::AsyncOperationExtension {

namespace {

Routine StepEachFrame(std::function<bool()> iterator, Delegate<> onFinished) {
    while (iterator()) co_await WaitFrame();
    onFinished();
}

}  // namespace

StartedRoutine StartRoutine(std::function<bool()> iterator, Delegate<> onFinished) {
    StartedRoutine started;
    if (SharedBehaviour* host = SharedBehaviour::Instance()) {
        started.handle = host->StartRoutine(StepEachFrame(std::move(iterator), std::move(onFinished)));
    }
    return started;
}

StartedRoutine StartRoutine(std::shared_ptr<const WebRequest> download, Delegate<> onFinished) {
    return StartRoutine([download = std::move(download)] { return !download->IsDone(); }, std::move(onFinished));
}

void StopRoutine(StartedRoutine routine) { routine.handle.Stop(); }

}  // namespace Tambrel::AsyncOperationExtension
