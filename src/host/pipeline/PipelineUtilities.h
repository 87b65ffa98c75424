#pragma once
#include "engine/core/Log.h"
#include "host/pipeline/IPipelineTask.h"

namespace Host::PipelineUtilities {

// None when the task's run case has it skipped. Its error is logged and registered, and comes back as Failed.
template <class TPipeline, class TContext>
Engine::Task<PipelineTaskStatus> ExecuteTaskAsync(std::type_identity_t<TPipeline>& pipeline,
                                                  IPipelineTask<TPipeline, TContext>& task,
                                                  std::type_identity_t<TContext>& context) {
    const auto runs = [runCase = task.RunCase()](PipelineTaskRunCase wanted) { return (runCase | wanted) == runCase; };
    if (pipeline.HasFailedTasks() && !runs(PipelineTaskRunCase::OnFailure)) co_return PipelineTaskStatus::None;
    if (pipeline.IsCancellationRequested() && !runs(PipelineTaskRunCase::OnCancel)) co_return PipelineTaskStatus::None;
    try {
        co_return co_await task.ExecuteAsync(pipeline, context);
    } catch (...) {
        Engine::Log::Error(Engine::MessageOf(std::current_exception()));
        pipeline.RegisterException(std::current_exception());
    }
    co_return PipelineTaskStatus::Failed;
}

}  // namespace Host::PipelineUtilities
