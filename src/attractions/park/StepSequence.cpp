#include "attractions/park/StepSequence.h"

#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Kit {

void StepSequence::AddStep(std::unique_ptr<SequenceStep> step) {
    AssertNotRunning();
    steps.push_back(std::move(step));
}

void StepSequence::AddStep(Delegate<> action) { AddStep<ActionSequenceStep>(std::move(action)); }

void StepSequence::Run() {
    AssertNotRunning();
    if (steps.empty()) throw ArgumentOutOfRange("stepIndex");
    hasRunStarted = true;
    RunStep();
}

void StepSequence::Dispose() {
    stepCompleted.End();
    for (const auto& step : steps) step->Dispose();
}

void StepSequence::AssertNotRunning() const {
    if (hasRunStarted) throw InvalidOperation("The show has begun already.");
}

void StepSequence::RunStep() {
    SequenceStep& step = *steps[stepIndex];
    stepCompleted = step.Completed.Subscribe({this, &StepSequence::Step_OnCompleted});
    step.Run();
}

void StepSequence::Step_OnCompleted(SequenceStep&) {
    stepCompleted.End();
    if (++stepIndex < steps.size()) RunStep();
}

void ActionSequenceStep::Run() {
    action();
    FireCompletedEvent();
}

void WaitForTimeSequenceStep::Run() {
    wait = Tweens::DelayedCall(timeToWaitFor, [this] { FireCompletedEvent(); });
}

}  // namespace Kit
