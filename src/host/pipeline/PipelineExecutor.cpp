/*
 * Runs queued pipelines one after another. Add claims and queues a pipeline, Execute starts the
 * line if it is idle, and RunNext takes the front one and is called again when that is over, until
 * the queue is empty.
 */
#include "host/pipeline/PipelineExecutor.h"

#include "engine/core/Log.h"
#include "engine/core/Run.h"

#include <deque>

using namespace Engine;

namespace Host {

struct PipelineExecutor::Line : std::enable_shared_from_this<Line> {
    std::deque<std::shared_ptr<PipelineBase>> pipelines;
    bool isRunning = false;

    void RunNext() {
        if (pipelines.empty()) {
            Log::Info("Executor: Finished.");
            isRunning = false;
            return;
        }
        std::shared_ptr<PipelineBase> pipeline = std::move(pipelines.front());
        pipelines.pop_front();
        // The callback holds the line, so the waiting pipelines still get their turn if the
        // executor is destroyed meanwhile.
        Run(std::move(pipeline)).WhenOver([line = shared_from_this()] { line->RunNext(); });
    }

    // Keeps the pipeline while it runs, and whatever it raises from holding up the others.
    static Task<> Run(std::shared_ptr<PipelineBase> pipeline) { co_await pipeline->ExecuteAsync(); }
};

PipelineExecutor::PipelineExecutor() : line(std::make_shared<Line>()) {}

PipelineExecutor& PipelineExecutor::Instance() {
    static PerRun<PipelineExecutor> instance;
    return *instance;
}

bool PipelineExecutor::IsRunning() const { return line->isRunning; }

void PipelineExecutor::Add(std::shared_ptr<PipelineBase> pipeline) {
    if (!pipeline) throw ArgumentMissing("pipeline");
    // Claims the pipeline before it is queued; one that was added or run before throws here and
    // leaves the queue as it was.
    if (!pipeline->TrySetWaitingToRun())
        throw InvalidOperation("The pipeline is already added to another pipeline executor");
    line->pipelines.push_back(std::move(pipeline));
    Execute();
}

void PipelineExecutor::Execute() {
    if (line->isRunning || line->pipelines.empty()) return;
    Log::Info("Executor: Started.");
    // Must be set before RunNext, so that a task which adds a pipeline only queues it and doesn't
    // start a second run alongside.
    line->isRunning = true;
    line->RunNext();
}

}  // namespace Host
