#pragma once
#include "host/pipeline/IPipeline.h"

namespace Host {

// When a task still runs. While nothing has failed or been cancelled, all do.
enum class PipelineTaskRunCase { None = 0, OnSuccess = 1, OnFailure = 2, OnCancel = 4, Always = 7 };

constexpr PipelineTaskRunCase operator|(PipelineTaskRunCase a, PipelineTaskRunCase b) {
    return static_cast<PipelineTaskRunCase>(static_cast<int>(a) | static_cast<int>(b));
}

enum class PipelineTaskStatus { None = 0, Succeeded = 1, Failed = 2, Canceled = 3 };

// One step of a pipeline.
template <class TPipeline, class TContext = void>
class IPipelineTask {
public:
    virtual ~IPipelineTask() = default;

    virtual PipelineTaskRunCase RunCase() const = 0;
    virtual PipelineTaskStatus Status() const = 0;  // for the task's owner; pipelines don't look at it
    virtual void Prepare(TPipeline& pipeline) = 0;  // before the first task of the pipeline runs
    virtual Engine::Task<PipelineTaskStatus> ExecuteAsync(TPipeline& pipeline, TContext& context) = 0;
};

// IPipelineTask<T> is a task for the pipelines over a context of class T.
template <class T>
class IPipelineTask<T, void> : public IPipelineTask<IPipeline<T>, T> {};

}  // namespace Host
