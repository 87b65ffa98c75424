#pragma once
#include "engine/core/Event.h"
#include "kit/items/IScreenSettings.h"
#include "kit_templates/flow/ISequencerTransition.h"

namespace Kit {

class ISequencer;

// A state that is skipped isn't entered: the flow goes on along its transitions, or back, at once.
ENGINE_ENUM(StateSkipType, int, None = 0, Exit = 1, Rollback = 2)

// One step of a flow, as a rule a screen or a popup.
class ISequencerState {
public:
    virtual ~ISequencerState() = default;

    virtual Engine::Event<>& OnEnterEvent() = 0;
    virtual Engine::Event<>& OnExitEvent() = 0;
    virtual Engine::Event<>& OnSuspendEvent() = 0;
    virtual Engine::Event<>& OnUnsuspendEvent() = 0;

    virtual int StateId() const = 0;
    virtual const std::string& TemplateAlias() const = 0;  // the screen or popup that it shows; may be empty
    virtual void SetTemplateAlias(std::string alias) = 0;
    virtual const std::string& StateAlias() const = 0;  // its name in the flow
    virtual void SetStateAlias(std::string alias) = 0;
    virtual bool IsExclusiveUI() const = 0;  // hides the current screen before it shows its own
    virtual void SetExclusiveUI(bool value) = 0;
    virtual bool IsSuspended() const = 0;  // is unsuspended instead of entered; the sequencer never sets it
    virtual void SetSuspended(bool value) = 0;
    virtual StateSkipType StateSkip() const = 0;
    virtual void SetStateSkip(StateSkipType skip) = 0;
    virtual StateExitType CurrentExitType() const = 0;  // that of the transition by which it was last entered
    virtual void SetCurrentExitType(StateExitType exitType) = 0;
    virtual ISequencer* Sequencer() const = 0;
    virtual void SetSequencer(ISequencer* owner) = 0;
    virtual const std::shared_ptr<TransitionList>& Transitions() const = 0;
    virtual const std::shared_ptr<IScreenSettings>& Settings() const = 0;  // for its screen; may be null
    virtual void SetSettings(std::shared_ptr<IScreenSettings> screenSettings) = 0;

    virtual void OnEnter() = 0;
    virtual void OnExit() = 0;
    virtual void OnSuspend() = 0;
    virtual void OnUnsuspend() = 0;
    virtual void CloseState() = 0;  // closes whichever state is current

    // Takes the other's place in the graph: its id, names and skip, and the very same list of transitions.
    virtual void Copy(const ISequencerState& state) = 0;

    virtual ISequencerTransition& MakeTransition(ISequencerState& state) = 0;

    // Each adds one transition, and gives this state back:
    //
    //     win.GoesTo(chests, {hasThreeKeys}).GoesTo(menu);
    ISequencerState& GoesTo(ISequencerState& state, PredicateList predicates = {});
    ISequencerState& GoesTo(ISequencerState& state, StateExitType exitType, PredicateList predicates = {});
    ISequencerState& GoesTo(ISequencerState& state, std::string transitionAlias, PredicateList predicates = {});
    ISequencerState& GoesTo(ISequencerState& state, std::string transitionAlias, StateExitType exitType,
                            PredicateList predicates = {});
    ISequencerState& GoesTo(ISequencerState& state, int priority, PredicateList predicates = {});
    ISequencerState& GoesTo(ISequencerState& state, int priority, StateExitType exitType,
                            PredicateList predicates = {});
    ISequencerState& GoesAfter(ISequencerState& state, PredicateList predicates = {});
    ISequencerState& GoesAfter(ISequencerState& state, StateExitType exitType, PredicateList predicates = {});
    ISequencerState& GoesAfterAnyState(std::string transitionAlias, PredicateList predicates = {});
    ISequencerState& GoesAfterAnyState(std::string transitionAlias, StateExitType exitType,
                                       PredicateList predicates = {});
};

}  // namespace Kit
