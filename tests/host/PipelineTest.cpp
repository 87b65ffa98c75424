/*
 * Runs pipelines of one-letter tasks and reads from the letters left in their context which tasks
 * ran and in what order. The first test lets a pipeline run by itself and varies what has gone
 * wrong before the last four tasks; the second queues several on one executor with a shared
 * context. Tasks wait a frame, so the runtime has to be stepped until the work is done.
 */
#include "StepUntil.h"
#include "engine/tasks/Waiting.h"
#include "host/pipeline/PipelineBuilder.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Host;

namespace {

struct Trail : IPipelineContext {
    std::string letters;
};

// Takes a frame and leaves its letter. "!" then fails, "x" cancels, and "?" can't even be prepared.
struct LetterTask : IPipelineTask<Trail> {
    explicit LetterTask(char letter, PipelineTaskRunCase runCase = {}) : letter(letter), runCase(runCase) {}
    PipelineTaskRunCase RunCase() const override { return runCase; }
    PipelineTaskStatus Status() const override { return {}; }
    void Prepare(IPipeline<Trail>&) override {
        if (letter == '?') throw InvalidOperation("unprepared");
    }
    Task<PipelineTaskStatus> ExecuteAsync(IPipeline<Trail>& pipeline, Trail& trail) override {
        co_await Delay(0);
        // Written before the task fails or cancels, so the trail also shows the tasks that went
        // wrong.
        trail.letters += letter;
        if (letter == '!') throw InvalidOperation("failed");
        if (letter == 'x') pipeline.Cancel();
        co_return PipelineTaskStatus::Succeeded;
    }

    char letter;
    PipelineTaskRunCase runCase;
};

}  // namespace

TEST(Pipeline, RunCasesDecideWhatRunsAfterAFailureOrACancellation) {
    using enum PipelineTaskRunCase;
    // A run case says what a task puts up with, not what it waits for: with no trouble all four
    // run, "nfca". A failure leaves f and a, a cancellation c and a. After both, "!x", only a is
    // left, and the status is Canceled although one error is kept.
    const struct {
        std::string first, letters;
        PipelineStatus status;
        size_t errors;
    } cases[] = {
        {"", "nfca", PipelineStatus::Succeeded, 0},
        {"!", "!fa", PipelineStatus::Failed, 1},
        {"x", "xca", PipelineStatus::Canceled, 0},
        {"!x", "!xa", PipelineStatus::Canceled, 1},
    };
    Runtime runtime;
    const LogCapture log;
    for (const auto& c : cases) {
        auto builder = PipelineBuilder<>::Create<Trail>();
        // With Always, the "x" in "!x" still runs after the failure before it.
        for (const char letter : c.first) builder.AddTask(std::make_shared<LetterTask>(letter, Always));
        for (const auto& [letter, runCase] : {std::pair('n', None), {'f', OnFailure}, {'c', OnCancel}, {'a', Always}}) {
            builder.AddTask(std::make_shared<LetterTask>(letter, runCase));
        }
        const auto pipeline = builder.BuildAndSubmit();
        ASSERT_TRUE(StepUntil(runtime, [&] { return pipeline->IsCompleted(); }));
        EXPECT_EQ(pipeline->Context().letters, c.letters);
        EXPECT_EQ(pipeline->Status(), c.status) << c.first;
        EXPECT_EQ(pipeline->Exceptions().Errors().size(), c.errors) << c.first;
        // A pipeline that has ended can't be run a second time.
        EXPECT_THROW(pipeline->ExecuteAsync().Result(), InvalidOperation);
    }
    EXPECT_EQ(PipelineBuilder<>::Create().Build()->ExecuteAsync().Result(), PipelineStatus::Succeeded);
}

TEST(PipelineExecutor, RunsOnePipelineAtATimeHoweverEachEnds) {
    Runtime runtime;
    const LogCapture log;
    const auto trail = std::make_shared<Trail>();
    PipelineExecutor executor;
    for (const std::string_view letters : {"ab", "c?", "!d", "ef"}) {
        auto builder = PipelineBuilder<>::Create(trail);
        for (const char letter : letters) builder.AddTask(std::make_shared<LetterTask>(letter));
        // Submitting has already handed the pipeline to the executor, so adding it again is
        // refused.
        EXPECT_THROW(executor.Add(builder.SetExecutor(&executor).BuildAndSubmit()), InvalidOperation);
    }
    ASSERT_TRUE(StepUntil(runtime, [&] { return !executor.IsRunning(); }));
    // Preparation comes before any task runs, so "c?" leaves not even its c. The failure of "!"
    // skips d, and neither pipeline holds up "ef".
    EXPECT_EQ(trail->letters, "ab!ef");
    EXPECT_TRUE(log.Contains("unprepared"));
}
