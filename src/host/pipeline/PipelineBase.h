/*
 * Holds the status, flags and registered errors that pipelines share whatever their context; the
 * derived class advances the status as it runs.
 */
#pragma once
#include "host/pipeline/IPipeline.h"

namespace Host {

// The state of a pipeline, whatever its context.
class PipelineBase : public IExecutablePipeline,
                     public virtual IPipeline<>,
                     public std::enable_shared_from_this<PipelineBase> {
public:
    PipelineStatus Status() const override { return status; }
    // Relies on the numbering of PipelineStatus, where the three outcomes, 3 to 5, lie above
    // Running, 2.
    bool IsCompleted() const override { return status > PipelineStatus::Running; }
    bool IsCancellationRequested() const override { return isCancellationRequested; }
    bool HasFailedTasks() const override { return hasFailedTasks; }
    void RegisterException(std::exception_ptr exception) override { exceptions.push_back(std::move(exception)); }
    // Only sets a flag, which is read before each task and once more at the end. Cancelling during
    // the last task therefore still ends in Canceled.
    void Cancel() override { isCancellationRequested = true; }

    Engine::SeveralErrors Exceptions() const { return Engine::SeveralErrors(exceptions); }

    // False, and nothing changes, unless the status is None.
    bool TrySetWaitingToRun() {
        if (status != PipelineStatus::None) return false;
        status = PipelineStatus::WaitingToRun;
        return true;
    }

protected:
    PipelineStatus status = PipelineStatus::None;
    // A task that returns Failed without throwing sets this too, so it can be true while no
    // exception is registered.
    bool hasFailedTasks = false;

private:
    std::vector<std::exception_ptr> exceptions;
    bool isCancellationRequested = false;
};

}  // namespace Host
