#pragma once
#include "engine/describe/Enumeration.h"

#include <functional>
#include <memory>
#include <string>
#include <vector>

namespace Kit {

class ISequencerState;

// What a state does when it is closed: goes on along its own transitions, or back to where the flow came from.
ENGINE_ENUM(StateExitType, int, Exit = 0, Rollback = 1)

namespace TransitionPriority {  // lower ones are tried first
inline constexpr int High = 0, Medium = 1, Low = 2;
}

using Predicate = std::function<bool()>;
using PredicateList = std::vector<Predicate>;

// One way from a state to another. The setters give the transition back, so that they can be chained.
class ISequencerTransition {
public:
    virtual ~ISequencerTransition() = default;

    virtual int Priority() const = 0;
    virtual ISequencerState* To() const = 0;
    virtual const std::string& Alias() const = 0;  // by which it can be executed
    virtual StateExitType ExitType() const = 0;    // how the target leaves when it was entered this way
    virtual const PredicateList& Predicates() const = 0;
    virtual bool IsDefault() const = 0;           // taken when none passes
    virtual bool ShouldSuspendState() const = 0;  // the state that is left is suspended instead of exited

    virtual ISequencerTransition& SetPriority(int priority) = 0;
    virtual ISequencerTransition& SetTargetState(ISequencerState& state) = 0;
    virtual ISequencerTransition& SetAlias(std::string alias) = 0;
    virtual ISequencerTransition& SetExitType(StateExitType exitType) = 0;  // only a rollback can suspend
    virtual ISequencerTransition& SetPredicates(PredicateList predicates) = 0;
    virtual ISequencerTransition& AddPredicates(Predicate predicate) = 0;
    virtual ISequencerTransition& SetIsDefault(bool value) = 0;
    virtual ISequencerTransition& SetShouldSuspendState(bool value) = 0;  // true makes it a rollback

    // All predicates hold, and the target doesn't live on a video that isn't offered at this level.
    virtual bool CheckPredicates() const = 0;
};

using TransitionList = std::vector<std::shared_ptr<ISequencerTransition>>;

}  // namespace Kit
