#pragma once
#include "engine/tasks/Task.h"

namespace Host {

enum class PipelineStatus { None = 0, WaitingToRun = 1, Running = 2, Succeeded = 3, Failed = 4, Canceled = 5 };

// What the tasks of a pipeline work on together.
class IPipelineContext {
public:
    virtual ~IPipelineContext() = default;
};

class NullPipelineContext final : public IPipelineContext {};

template <class T = void>
class IPipeline;

// A pipeline as its tasks see it.
template <>
class IPipeline<void> {
public:
    virtual ~IPipeline() = default;

    virtual PipelineStatus Status() const = 0;
    virtual bool IsCompleted() const = 0;
    virtual bool IsCancellationRequested() const = 0;
    virtual bool HasFailedTasks() const = 0;
    virtual void RegisterException(std::exception_ptr exception) = 0;
    virtual void Cancel() = 0;  // the task that runs isn't interrupted
};

template <class T>
class IPipeline : public virtual IPipeline<> {
public:
    virtual T& Context() const = 0;
};

class IExecutablePipeline {
public:
    virtual ~IExecutablePipeline() = default;
    virtual Engine::Task<PipelineStatus> ExecuteAsync() = 0;  // once
};

}  // namespace Host
