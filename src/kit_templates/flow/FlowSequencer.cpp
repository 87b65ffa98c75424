/*
 * Moves the flow from state to state and remembers the path. A move starts by name in
 * ExecuteTransition, or in CloseCurrentState, which either tries the current state's transitions
 * or steps back in the history. Both ways end in SetState, which records the target, leaves the
 * old state and enters the new one, or passes straight through if that is skipped. A state may
 * close itself while it is being entered, so these calls can nest, and the fields must be up to
 * date before a state is called.
 */
#include "kit_templates/flow/FlowSequencer.h"

#include "engine/core/Log.h"
#include "engine/core/Run.h"
#include "kit_templates/flow/SequencerTransition.h"

#include <algorithm>

using namespace Engine;

namespace Kit {
namespace {

PerRun<FlowSequencer> sequencerOfTheRun;

const ISequencerTransition* FirstWithAlias(const TransitionList& transitions, const std::string& alias) {
    const auto found = std::ranges::find(transitions, alias, &ISequencerTransition::Alias);
    return found == transitions.end() ? nullptr : found->get();
}

}  // namespace

FlowSequencer& FlowSequencer::Instance() { return *sequencerOfTheRun; }

// A state whose id is taken isn't listed, but it is still owned, because CreateState returns a
// reference to it. The raw pointer is taken first, as the move empties `state`.
void FlowSequencer::AddState(std::shared_ptr<ISequencerState> state) {
    if (std::ranges::count(states, state->StateId(), &ISequencerState::StateId) == 0) states.push_back(state.get());
    if (std::ranges::count(owned, state) == 0) owned.push_back(std::move(state));
}

void FlowSequencer::AddStates(const std::vector<std::shared_ptr<ISequencerState>>& newStates) {
    for (const auto& state : newStates) AddState(state);
}

// The old state is still listed during the loop, so its transitions to itself are redirected too,
// and the new state then takes over that same list. Copy can read the old state after its removal
// because `owned` keeps it. The current state isn't changed here.
void FlowSequencer::ReplaceState(const ISequencerState& oldState, std::shared_ptr<ISequencerState> newState) {
    for (const ISequencerState* state : states) {
        for (const auto& transition : *state->Transitions()) {
            if (transition->To() == &oldState) transition->SetTargetState(*newState);
        }
    }
    RemoveState(oldState);
    newState->Copy(oldState);
    states.push_back(newState.get());
    owned.push_back(std::move(newState));
}

// An empty alias finds nothing, even if there are states without a name. Of several with one name,
// the first listed wins.
ISequencerState* FlowSequencer::GetState(const std::string& stateAlias) const {
    const auto found = std::ranges::find(states, stateAlias, &ISequencerState::StateAlias);
    return stateAlias.empty() || found == states.end() ? nullptr : *found;
}

void FlowSequencer::MakeAnyStateTransition(ISequencerState& state, std::string transitionAlias, StateExitType exitType,
                                           PredicateList predicates) {
    ISequencerTransition& transition = *AnyStateTransitions.emplace_back(std::make_shared<SequencerTransition>(state));
    transition.SetAlias(std::move(transitionAlias)).SetExitType(exitType).SetPredicates(std::move(predicates));
}

TransitionList FlowSequencer::AllTransitions() const {
    TransitionList all;
    for (const ISequencerState* state : states) std::ranges::copy(*state->Transitions(), std::back_inserter(all));
    std::ranges::copy(AnyStateTransitions, std::back_inserter(all));
    return all;
}

// Compares addresses, not ids, so a replacement and the state it replaced are different targets.
TransitionList FlowSequencer::GetTransitionsToState(const ISequencerState& state) const {
    TransitionList found = AllTransitions();
    std::erase_if(found, [&](const auto& transition) { return transition->To() != &state; });
    return found;
}

TransitionList FlowSequencer::GetTransitionsWithAlias(const std::string& transitionAlias) const {
    TransitionList found = AllTransitions();
    std::erase_if(found, [&](const auto& transition) { return transition->Alias() != transitionAlias; });
    return found;
}

void FlowSequencer::SetState(const std::string& stateAlias, bool suspendCurrent, StateExitType exitType) {
    ISequencerState* state = GetState(stateAlias);
    if (!state) throw ArgumentError("No state for alias " + stateAlias + " found");
    SetState(state, suspendCurrent, exitType);
}

void FlowSequencer::SetState(ISequencerState* state, bool suspendCurrent, StateExitType exitType) {
    stateStack.Push(state);
    if (!state || state == currentState) return;

    ISequencerState* previous = currentState;
    // A skipped state was not entered, so it isn't left either.
    if (previous && previous->StateSkip() == StateSkipType::None) Leave(*previous, suspendCurrent);
    const std::string from =
        previous ? std::to_string(previous->StateId()) + " (" + previous->StateAlias() + ")" : " ()";
    Log::Info("State: set from " + from + " to " + std::to_string(state->StateId()) + " ('" + state->StateAlias() +
              "')");

    // Both are set before Enter, since OnEnter may close the state at once, as RunsCounterState
    // does, and CloseCurrentState then needs this state and its exit type.
    currentState = state;
    state->SetCurrentExitType(exitType);
    // A target that is skipped with Exit is current just long enough for its own transitions to be
    // tried: a skipped power meter leads on to the roulette.
    switch (state->StateSkip()) {
        case StateSkipType::None: return Enter(*state);
        case StateSkipType::Exit: return ExitCurrentState();
        case StateSkipType::Rollback: return Rollback();
    }
}

void FlowSequencer::Leave(ISequencerState& state, bool suspend) {
    if (suspend) return state.OnSuspend();
    stateExited.Raise(state);
    state.OnExit();
}

void FlowSequencer::Enter(ISequencerState& state) {
    if (state.IsSuspended()) return state.OnUnsuspend();
    // Raised first, because OnEnter may already move on: raised afterwards, the next state's event
    // would come before this one's.
    stateEntered.Raise(state);
    state.OnEnter();
}

// The state's own transition hides one from any state with the same name. If neither exists,
// nothing happens.
void FlowSequencer::ExecuteTransition(const std::string& transitionAlias) {
    const auto* own = currentState ? FirstWithAlias(*currentState->Transitions(), transitionAlias) : nullptr;
    if (const auto* transition = own ? own : FirstWithAlias(AnyStateTransitions, transitionAlias)) Take(*transition);
}

void FlowSequencer::CloseCurrentState() {
    if (!currentState) return;
    switch (currentState->CurrentExitType()) {
        case StateExitType::Exit: return ExitCurrentState();
        case StateExitType::Rollback: return Rollback();
    }
    throw InvalidOperation("Invalid Exit Type at state " + std::to_string(currentState->StateId()) + " - (" +
                           currentState->StateAlias() + ")");
}

void FlowSequencer::ExitCurrentState() {
    TransitionList ways = *currentState->Transitions();
    // Lower numbers go first, and the stable sort keeps equal ones as they were added: 5, 1, 5
    // becomes 1, then the first 5, then the second. Sorting a copy leaves the state's own list in
    // order. If no transition passes and none is the default, the state stays current.
    std::ranges::stable_sort(ways, {}, &ISequencerTransition::Priority);
    if (const auto open = std::ranges::find_if(ways, &ISequencerTransition::CheckPredicates); open != ways.end()) {
        return Take(**open);
    }
    if (const auto fallback = std::ranges::find_if(ways, &ISequencerTransition::IsDefault); fallback != ways.end()) {
        Log::Error("Performing default transition");
        return Take(**fallback);
    }
    Log::Error("No suitable state found while exiting from " + std::to_string(currentState->StateId()));
}

// Pops the current state and the one before it, which SetState pushes again: main, settings
// becomes main. The earlier state keeps its own exit type, so it still closes as it would have
// before. With fewer than two entries there is nowhere to go back to.
void FlowSequencer::Rollback() {
    if (stateStack.Count() < 2) return;
    stateStack.Pop();
    ISequencerState* previous = stateStack.Pop();
    SetState(previous, false, previous ? previous->CurrentExitType() : StateExitType::Exit);
}

void FlowSequencer::Take(const ISequencerTransition& transition) {
    SetState(transition.To(), transition.ShouldSuspendState(), transition.ExitType());
}

}  // namespace Kit
