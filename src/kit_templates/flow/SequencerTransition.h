#pragma once
#include "kit_templates/flow/ISequencerTransition.h"

namespace Kit {

class SequencerTransition final : public ISequencerTransition {
public:
    explicit SequencerTransition(ISequencerState& target) : to(&target) {}

    int Priority() const override { return priority; }
    ISequencerState* To() const override { return to; }
    const std::string& Alias() const override { return alias; }
    StateExitType ExitType() const override { return exitType; }
    const PredicateList& Predicates() const override { return predicates; }
    bool IsDefault() const override { return isDefault; }
    bool ShouldSuspendState() const override { return shouldSuspendState; }

    ISequencerTransition& SetPriority(int value) override;
    ISequencerTransition& SetTargetState(ISequencerState& state) override;
    ISequencerTransition& SetAlias(std::string value) override;
    ISequencerTransition& SetExitType(StateExitType value) override;
    ISequencerTransition& SetPredicates(PredicateList all) override;
    ISequencerTransition& AddPredicates(Predicate predicate) override;
    ISequencerTransition& SetIsDefault(bool value) override;
    ISequencerTransition& SetShouldSuspendState(bool value) override;

    bool CheckPredicates() const override;

private:
    int priority = TransitionPriority::Medium;
    ISequencerState* to;  // the sequencer's
    PredicateList predicates;
    std::string alias;
    StateExitType exitType = StateExitType::Exit;
    bool isDefault = false;
    bool shouldSuspendState = false;
};

}  // namespace Kit
