/*
 * Gathers a context and a queue of tasks through chained calls, then makes a pipeline over both
 * and, if asked, hands it to an executor.
 */
#pragma once
#include "host/pipeline/Pipeline.h"
#include "host/pipeline/PipelineExecutor.h"

namespace Host {

// Collects the tasks of a pipeline.
//
//     PipelineBuilder<>::Create<Purchase>().AddTask(pay).AddTask(deliver).BuildAndSubmit();
//
// The pipelines that it builds share its queue: what one has run, the next doesn't find.
template <class T = void>
class PipelineBuilder {
public:
    // A null context is noticed only in Build, where the constructor of Pipeline throws.
    explicit PipelineBuilder(std::shared_ptr<T> context) : Context(std::move(context)) {}

    PipelineBuilder& AddTask(std::shared_ptr<IPipelineTask<T>> task) {
        if (!task) throw Engine::ArgumentMissing("task");
        tasks->push_back(std::move(task));
        return *this;
    }
    PipelineBuilder& SetExecutor(PipelineExecutor* executor) {
        // The executor isn't owned, so it must still exist when BuildAndSubmit uses it. Null goes
        // back to the shared one.
        Executor = executor;
        return *this;
    }

    std::shared_ptr<Pipeline<T>> Build() const { return std::make_shared<Pipeline<T>>(Context, tasks); }
    std::shared_ptr<Pipeline<T>> BuildAndSubmit() const {
        const auto pipeline = Build();
        (Executor ? *Executor : PipelineExecutor::Instance()).Add(pipeline);
        // Add starts an idle executor, so the pipeline may already be running when the caller gets
        // it.
        return pipeline;
    }

    const std::shared_ptr<T> Context;
    PipelineExecutor* Executor = nullptr;  // without one, PipelineExecutor::Instance

private:
    using Queue = typename Pipeline<T>::Queue;
    std::shared_ptr<Queue> tasks = std::make_shared<Queue>();
};

// Holds no tasks itself; it lets callers write PipelineBuilder<>::Create and have the context made
// for them. A bare Create() picks the overload without a template, since T can't be deduced from a
// default argument.
template <>
class PipelineBuilder<void> {
public:
    static PipelineBuilder<IPipelineContext> Create() {
        return Create<IPipelineContext>(std::make_shared<NullPipelineContext>());
    }
    template <class T>
    static PipelineBuilder<T> Create(std::shared_ptr<T> context = std::make_shared<T>()) {
        return PipelineBuilder<T>(std::move(context));
    }
};

}  // namespace Host
