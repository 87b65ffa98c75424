/*
 * Decides whether a placement may show an ad, from a list of rules and an optional checker. A
 * child spec copies its parent's rules and checker when it is built, so it doesn't depend on the
 * parent afterwards.
 */
#include "ads/placements/AdPlacementSpec.h"

#include <algorithm>

namespace Ads {

AdPlacementSpec::AdPlacementSpec(AdModule module, std::string name, Rules rules, Checker checker)
    : module(module), name(std::move(name)), rules(std::move(rules)), checker(std::move(checker)) {
    SortRules();
}

AdPlacementSpec::AdPlacementSpec(std::string name, const AdPlacementSpec& parent, Rules extraRules,
                                 Checker extraChecker)
    : module(parent.module), name(std::move(name)), rules(std::move(extraRules)) {
    rules.insert(rules.end(), parent.rules.begin(), parent.rules.end());
    SortRules();
    // Both checkers are called even if the first says no, each with the child's name. One that is
    // empty counts as met.
    checker = [own = std::move(extraChecker), inherited = parent.checker](const std::string& placement) {
        const bool isOwnMet = !own || own(placement);
        const bool isInheritedMet = !inherited || inherited(placement);
        return isOwnMet && isInheritedMet;
    };
}

// Lower priorities are tested first. On a tie the child's rules stay ahead of the parent's, as
// they were inserted first.
void AdPlacementSpec::SortRules() { std::ranges::stable_sort(rules, {}, &AdAvailabilityParameter::Priority); }

bool AdPlacementSpec::IsAvailable() const { return IsAvailableByConfig() && (!checker || checker(name)); }

bool AdPlacementSpec::IsAvailableByConfig() const {
    // Stops at the first rule that fails; without rules the answer is true.
    return std::ranges::all_of(rules, [this](const AdAvailabilityParameter& rule) { return rule.IsAvailable(name); });
}

}  // namespace Ads
