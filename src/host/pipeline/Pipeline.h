#pragma once
#include "host/pipeline/PipelineBase.h"
#include "host/pipeline/PipelineUtilities.h"

#include <concepts>
#include <deque>

namespace Host {

// Runs tasks one after another over a shared context. A task's error never leaves the pipeline; it only decides, with
// their run cases, which of the later tasks run. For the main thread.
template <std::derived_from<IPipelineContext> T>
class Pipeline final : public PipelineBase, public IPipeline<T> {
public:
    using TaskPointer = std::shared_ptr<IPipelineTask<T>>;
    using Queue = std::deque<TaskPointer>;

    Pipeline(std::shared_ptr<T> context, const std::vector<TaskPointer>& tasks)
        : Pipeline(std::move(context), std::make_shared<Queue>(tasks.begin(), tasks.end())) {}
    // Takes its tasks out of this very queue, also those that are added while it runs.
    Pipeline(std::shared_ptr<T> givenContext, std::shared_ptr<Queue> queue)
        : tasksQueue(std::move(queue)), context(std::move(givenContext)) {
        if (!context) throw Engine::ArgumentMissing("context");
        if (!tasksQueue) throw Engine::ArgumentMissing("queue");
    }

    T& Context() const override { return *context; }

    // A pipeline that isn't held by a std::shared_ptr must be kept until the task is over.
    Engine::Task<PipelineStatus> ExecuteAsync() override {
        const std::shared_ptr<PipelineBase> keptAlive = weak_from_this().lock();
        if (status > PipelineStatus::WaitingToRun)
            throw Engine::InvalidOperation("The pipeline is already awaiting execution.");
        status = PipelineStatus::Running;

        Queue& tasks = *tasksQueue;
        for (size_t i = 0; i < tasks.size(); ++i) tasks[i]->Prepare(*this);
        while (!tasks.empty()) {
            const TaskPointer task = std::move(tasks.front());
            tasks.pop_front();
            const PipelineTaskStatus result =
                co_await PipelineUtilities::ExecuteTaskAsync<IPipeline<T>, T>(*this, *task, *context);
            if (result == PipelineTaskStatus::Failed) hasFailedTasks = true;
        }

        if (IsCancellationRequested()) status = PipelineStatus::Canceled;
        else status = hasFailedTasks ? PipelineStatus::Failed : PipelineStatus::Succeeded;
        co_return status;
    }

private:
    std::shared_ptr<Queue> tasksQueue;
    std::shared_ptr<T> context;
};

}  // namespace Host
