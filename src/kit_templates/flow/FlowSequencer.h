/*
 * Declares the sequencer that runs a flow, with its states, its history and the transitions open
 * to every state. Ownership and membership are separate: one list keeps states alive, the other
 * says which can be found by alias and searched for transitions. The public calls choose a target,
 * and the private helpers carry out the move.
 */
#pragma once
#include "kit_templates/flow/ISequencer.h"
#include "kit_templates/flow/StackWithCapacity.h"

namespace Kit {

class FlowSequencer final : public ISequencer {
public:
    static constexpr int StackDepth = 50;  // how far the history reaches

    static FlowSequencer& Instance();  // the one of the run

    const std::vector<ISequencerState*>& States() const { return states; }
    void AddState(std::shared_ptr<ISequencerState> state);  // not when one with its id is there
    void AddStates(const std::vector<std::shared_ptr<ISequencerState>>& newStates);

    Engine::Event<ISequencerState&>& OnEnterState() override { return stateEntered; }
    Engine::Event<ISequencerState&>& OnExitState() override { return stateExited; }

    void SetState(const std::string& stateAlias, bool suspendCurrent = false,
                  StateExitType exitType = StateExitType::Exit) override;
    void SetState(ISequencerState* state, bool suspendCurrent = false,
                  StateExitType exitType = StateExitType::Exit) override;
    // Takes the state out of the lookups and no more: it stays owned, and stays current if it was.
    void RemoveState(const ISequencerState& state) override { std::erase(states, &state); }
    void ReplaceState(const ISequencerState& oldState, std::shared_ptr<ISequencerState> newState) override;
    ISequencerState* GetState(const std::string& stateAlias) const override;

    void CloseCurrentState() override;
    void ExecuteTransition(const std::string& transitionAlias) override;

    using ISequencer::MakeAnyStateTransition;
    void MakeAnyStateTransition(ISequencerState& state, std::string transitionAlias, StateExitType exitType,
                                PredicateList predicates = {}) override;
    TransitionList GetTransitionsToState(const ISequencerState& state) const override;
    TransitionList GetTransitionsWithAlias(const std::string& transitionAlias) const override;

    // Searched by name after the current state's own transitions. Closing a state doesn't look
    // here.
    TransitionList AnyStateTransitions;

private:
    void Adopt(std::shared_ptr<ISequencerState> state) override { AddState(std::move(state)); }
    void Leave(ISequencerState& state, bool suspend);
    void Enter(ISequencerState& state);
    void ExitCurrentState();
    void Rollback();
    void Take(const ISequencerTransition& transition);
    TransitionList AllTransitions() const;

    Engine::Event<ISequencerState&> stateEntered, stateExited;
    std::vector<std::shared_ptr<ISequencerState>> owned;  // also the removed: a transition may still lead to them
    // Raw pointers into `owned`, in the order of adding; a replacement goes to the end.
    std::vector<ISequencerState*> states;
    // Null until the first SetState with a state.
    ISequencerState* currentState = nullptr;
    StackWithCapacity<ISequencerState*> stateStack{StackDepth};
};

}  // namespace Kit
