#include "kit_templates/flow/SequencerTransition.h"

#include "framework/contracts/Advertising.h"
#include "framework/services/Services.h"
#include "kit_templates/flow/IAdvertisedScreenSettings.h"
#include "kit_templates/flow/ISequencerState.h"

using namespace Tambrel;

namespace Kit {

ISequencerTransition& SequencerTransition::SetPriority(int value) {
    priority = value;
    return *this;
}

ISequencerTransition& SequencerTransition::SetTargetState(ISequencerState& state) {
    to = &state;
    return *this;
}

ISequencerTransition& SequencerTransition::SetAlias(std::string value) {
    alias = std::move(value);
    return *this;
}

ISequencerTransition& SequencerTransition::SetExitType(StateExitType value) {
    exitType = value;
    if (value != StateExitType::Rollback) shouldSuspendState = false;
    return *this;
}

ISequencerTransition& SequencerTransition::SetPredicates(PredicateList all) {
    predicates = std::move(all);
    return *this;
}

ISequencerTransition& SequencerTransition::AddPredicates(Predicate predicate) {
    predicates.push_back(std::move(predicate));
    return *this;
}

ISequencerTransition& SequencerTransition::SetIsDefault(bool value) {
    isDefault = value;
    return *this;
}

ISequencerTransition& SequencerTransition::SetShouldSuspendState(bool value) {
    shouldSuspendState = value;
    if (value) exitType = StateExitType::Rollback;
    return *this;
}

bool SequencerTransition::CheckPredicates() const {
    if (const auto* advertised = dynamic_cast<const IAdvertisedScreenSettings*>(to->Settings().get())) {
        auto& ads = Services::GetRequiredService<IAdvertisingManager>();
        const RewardedVideoPlacementSettings offer = ads.GetPlacementSettings(advertised->Placement());
        if (offer.showAdsState == RewardedVideoShowingAdsState::None) return false;
    }
    return std::ranges::all_of(predicates, [](const Predicate& holds) { return holds(); });
}

}  // namespace Kit
