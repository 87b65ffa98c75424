/*
 * Turns the short forms of GoesTo and its relatives into transitions. The forms without an exit
 * type fill in Exit and pass the call on, until one reaches MakeTransition or the sequencer. They
 * return the state they were called on, so a chain adds several transitions to or from one state.
 */
#include "kit_templates/flow/ISequencerState.h"

#include "kit_templates/flow/ISequencer.h"

namespace Kit {

ISequencerState& ISequencerState::GoesTo(ISequencerState& state, PredicateList predicates) {
    return GoesTo(state, StateExitType::Exit, std::move(predicates));
}

// Without a priority or a name the transition gets Medium, so such transitions are tried in the
// order added.
ISequencerState& ISequencerState::GoesTo(ISequencerState& state, StateExitType exitType, PredicateList predicates) {
    return GoesTo(state, TransitionPriority::Medium, exitType, std::move(predicates));
}

ISequencerState& ISequencerState::GoesTo(ISequencerState& state, std::string transitionAlias,
                                         PredicateList predicates) {
    return GoesTo(state, std::move(transitionAlias), StateExitType::Exit, std::move(predicates));
}

// Sets no priority, so the transition keeps the one MakeTransition gave it.
ISequencerState& ISequencerState::GoesTo(ISequencerState& state, std::string transitionAlias, StateExitType exitType,
                                         PredicateList predicates) {
    MakeTransition(state)
        .SetAlias(std::move(transitionAlias))
        .SetExitType(exitType)
        .SetPredicates(std::move(predicates));
    return *this;
}

ISequencerState& ISequencerState::GoesTo(ISequencerState& state, int priority, PredicateList predicates) {
    return GoesTo(state, priority, StateExitType::Exit, std::move(predicates));
}

ISequencerState& ISequencerState::GoesTo(ISequencerState& state, int priority, StateExitType exitType,
                                         PredicateList predicates) {
    MakeTransition(state).SetPriority(priority).SetExitType(exitType).SetPredicates(std::move(predicates));
    return *this;
}

ISequencerState& ISequencerState::GoesAfter(ISequencerState& state, PredicateList predicates) {
    return GoesAfter(state, StateExitType::Exit, std::move(predicates));
}

// The transition belongs to the other state, but this one is returned: a.GoesAfter(b).GoesAfter(c)
// makes b and c both lead to a.
ISequencerState& ISequencerState::GoesAfter(ISequencerState& state, StateExitType exitType, PredicateList predicates) {
    state.GoesTo(*this, exitType, std::move(predicates));
    return *this;
}

ISequencerState& ISequencerState::GoesAfterAnyState(std::string transitionAlias, PredicateList predicates) {
    return GoesAfterAnyState(std::move(transitionAlias), StateExitType::Exit, std::move(predicates));
}

// Stored with the sequencer instead of a state, so SetSequencer must come first; CreateState sees
// to that.
ISequencerState& ISequencerState::GoesAfterAnyState(std::string transitionAlias, StateExitType exitType,
                                                    PredicateList predicates) {
    Sequencer()->MakeAnyStateTransition(*this, std::move(transitionAlias), exitType, std::move(predicates));
    return *this;
}

}  // namespace Kit
