/*
 * Answers whether an ad of a given format may show at a named placement. A placement passes when
 * all its rules are met and then its checker, if it has one, agrees. The controller looks
 * placements up by format and name. A name it doesn't know is derived from the format's default
 * placement and stored, so asking can add to the map.
 */
#include "ads/placements/AdPlacementsController.h"

#include "engine/text/Format.h"
#include "framework/diagnostics/CustomDebug.h"

#include <algorithm>

using Tambrel::CustomDebug;

namespace Ads {

AdPlacementSpec::AdPlacementSpec(AdModule module, std::string name, Rules rules, Checker checker)
    : module(module), name(std::move(name)), rules(std::move(rules)), checker(std::move(checker)) {
    SortRules();
}

AdPlacementSpec::AdPlacementSpec(std::string name, const AdPlacementSpec& parent, Rules extraRules,
                                 Checker extraChecker)
    : module(parent.module), name(std::move(name)), rules(std::move(extraRules)) {
    // The sort is stable, so among rules of equal priority the placement's own are asked before
    // the inherited ones.
    rules.insert(rules.end(), parent.rules.begin(), parent.rules.end());
    SortRules();
    checker = [own = std::move(extraChecker), inherited = parent.checker](const std::string& placement) {
        // Both checkers run, even when the first has already refused. An empty one counts as met.
        const bool isOwnMet = !own || own(placement);
        const bool isInheritedMet = !inherited || inherited(placement);
        return isOwnMet && isInheritedMet;
    };
}

void AdPlacementSpec::SortRules() { std::ranges::stable_sort(rules, {}, &AdAvailabilityParameter::Priority); }

bool AdPlacementSpec::IsAvailable() const { return IsAvailableByConfig() && (!checker || checker(name)); }

bool AdPlacementSpec::IsAvailableByConfig() const {
    return std::ranges::all_of(rules, [this](const AdAvailabilityParameter& rule) { return rule.IsAvailable(name); });
}

void AdPlacementsController::AddPlacement(AdPlacementSpec placement) {
    auto& ofFormat = advertisingPlacements[placement.PlacementModule()];
    // Copied before the move below, which empties the placement that owns the name.
    const std::string name = placement.PlacementName();
    ofFormat.insert_or_assign(name, std::move(placement));
}

const AdPlacementSpec* AdPlacementsController::GetPlacement(AdModule module, const std::string& name) const {
    const auto ofFormat = advertisingPlacements.find(module);
    if (ofFormat == advertisingPlacements.end()) return nullptr;
    const auto found = ofFormat->second.find(name);
    return found == ofFormat->second.end() ? nullptr : &found->second;
}

bool AdPlacementsController::IsAdModuleByPlacementAvailable(AdModule module, const std::string& name) {
    if (const AdPlacementSpec* placement = GetPlacement(module, name)) return placement->IsAvailable();

    const auto cantFind = [module](const std::string& missing) {
        return Engine::Format("Can't find {0} placement for {1}", Engine::NameOf(module), missing);
    };
    if (!advertisingPlacements.contains(module)) {
        CustomDebug::LogError(cantFind(name));
        return false;
    }
    // Other formats fall back to their default without a message.
    if (module == AdModule::Interstitial) {
        CustomDebug::LogWarning(cantFind(name) + ". Default placements configuration will be used");
    }
    const AdPlacementSpec* fallback = GetPlacement(module, AdPlacementType::DefaultPlacement);
    if (!fallback) {
        CustomDebug::LogError(cantFind(AdPlacementType::DefaultPlacement));
        return false;
    }
    // Stored under the name asked for, so the next call finds it at once and the warning isn't
    // repeated. A default that is replaced later doesn't change this copy.
    AddPlacement(AdPlacementSpec(name, *fallback));
    return GetPlacement(module, name)->IsAvailable();
}

// Uses no fallback: an unknown name gives false here until IsAdModuleByPlacementAvailable has
// stored a copy for it.
bool AdPlacementsController::IsAdModuleByPlacementConfigAvailable(AdModule module, const std::string& name) const {
    const AdPlacementSpec* placement = GetPlacement(module, name);
    return placement && placement->IsAvailableByConfig();
}

}  // namespace Ads
