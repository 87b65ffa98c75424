#pragma once
#include "engine/core/Event.h"
#include "engine/tweens/Tween.h"

#include <memory>
#include <vector>

namespace Kit {

// One moment of a show. It decides itself when it is over.
class SequenceStep {
public:
    virtual ~SequenceStep() = default;

    virtual void Run() = 0;
    virtual void Dispose() {}  // the show is over or cut short, whether this step ran or not

    Engine::Event<SequenceStep&> Completed;

protected:
    void FireCompletedEvent() { Completed.Raise(*this); }
};

// The script of a show: steps that run strictly one after the other. It runs once and ends without a word.
//
//     show.AddStep<WaitForTimeSequenceStep>(0.3f);
//     show.AddStep([this] { OfferContinue(); });
//     show.Run();
class StepSequence {
public:
    // Errors once it runs.
    void AddStep(std::unique_ptr<SequenceStep> step);
    void AddStep(Engine::Delegate<> action);
    template <class Step, class... Arguments>
    void AddStep(Arguments&&... arguments) {
        AddStep(std::unique_ptr<SequenceStep>(new Step(std::forward<Arguments>(arguments)...)));
    }

    void Run();  // steps that are over at once run inside this call
    void Dispose();

private:
    void AssertNotRunning() const;
    void RunStep();
    void Step_OnCompleted(SequenceStep& step);

    std::vector<std::unique_ptr<SequenceStep>> steps;
    size_t stepIndex = 0;
    bool hasRunStarted = false;
    Engine::Subscription stepCompleted;
};

class ActionSequenceStep final : public SequenceStep {
public:
    explicit ActionSequenceStep(Engine::Delegate<> action) : action(std::move(action)) {}
    void Run() override;

private:
    Engine::Delegate<> action;
};

class WaitForTimeSequenceStep final : public SequenceStep {
public:
    explicit WaitForTimeSequenceStep(float seconds) : timeToWaitFor(seconds) {}
    ~WaitForTimeSequenceStep() override { wait.Kill(); }
    void Run() override;
    void Dispose() override { wait.Kill(); }

private:
    float timeToWaitFor;
    Engine::Tween wait;
};

// Base of the steps that go on when something has happened.
class WaitingSequenceStep : public SequenceStep {
public:
    void Dispose() override { waiting.End(); }

protected:
    // For the next time only, whatever the event tells.
    template <class... Args>
    void When(Engine::Event<Args...>& event, Engine::Delegate<> then) {
        waiting = event.Subscribe([this, then](Args...) {
            waiting.End();
            then();
        });
    }
    template <class... Args>
    void CompleteOn(Engine::Event<Args...>& event) {
        When(event, [this] { FireCompletedEvent(); });
    }

private:
    Engine::Subscription waiting;
};

}  // namespace Kit
