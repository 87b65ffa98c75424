#pragma once
#include "kit_templates/flow/SequencerState.h"

namespace Kit {

// Leads from screen to screen, so that no screen knows another. It owns its states, and keeps all that it ever had.
class ISequencer {
public:
    virtual ~ISequencer() = default;

    virtual Engine::Event<ISequencerState&>& OnEnterState() = 0;  // each just before the state itself hears of it
    virtual Engine::Event<ISequencerState&>& OnExitState() = 0;

    // `exitType` is how the new state will leave. An alias that no state has is an error.
    virtual void SetState(const std::string& stateAlias, bool suspendCurrent = false,
                          StateExitType exitType = StateExitType::Exit) = 0;
    virtual void SetState(ISequencerState* state, bool suspendCurrent = false,
                          StateExitType exitType = StateExitType::Exit) = 0;
    virtual void RemoveState(const ISequencerState& state) = 0;
    // The states' transitions lead to the new one from now on; those from any state and the history don't.
    virtual void ReplaceState(const ISequencerState& oldState, std::shared_ptr<ISequencerState> newState) = 0;
    virtual ISequencerState* GetState(const std::string& stateAlias) const = 0;  // null when there is none

    // Back, or on along the first transition that passes: as the state's CurrentExitType says.
    virtual void CloseCurrentState() = 0;
    // The current state's transition of this name, or else one from any state, whatever its predicates say.
    virtual void ExecuteTransition(const std::string& transitionAlias) = 0;

    virtual void MakeAnyStateTransition(ISequencerState& state, std::string transitionAlias, StateExitType exitType,
                                        PredicateList predicates = {}) = 0;
    void MakeAnyStateTransition(ISequencerState& state, std::string transitionAlias, PredicateList predicates = {}) {
        MakeAnyStateTransition(state, std::move(transitionAlias), StateExitType::Exit, std::move(predicates));
    }

    template <class T = SequencerState>
    T& CreateState(std::string stateAlias, std::string templateAlias = {},
                   std::shared_ptr<IScreenSettings> settings = {}) {
        const auto state = std::make_shared<T>();
        if (!templateAlias.empty()) state->SetTemplateAlias(std::move(templateAlias));
        if (!stateAlias.empty()) state->SetStateAlias(std::move(stateAlias));
        state->SetSequencer(this);
        state->SetSettings(std::move(settings));
        Adopt(state);
        return *state;
    }

    // Those of the states in their order, then those from any state.
    virtual TransitionList GetTransitionsToState(const ISequencerState& state) const = 0;
    virtual TransitionList GetTransitionsWithAlias(const std::string& transitionAlias) const = 0;

protected:
    virtual void Adopt(std::shared_ptr<ISequencerState> state) = 0;
};

}  // namespace Kit
