#pragma once
#include "ads/AdTypes.h"

#include <map>

namespace Ads {

// A place where ads of one format may show: its rules, and a last check of its own.
class AdPlacementSpec {
public:
    using Rules = std::vector<AdAvailabilityParameter>;
    using Checker = AdAvailabilityParameter::Check;

    AdPlacementSpec(AdModule module, std::string name, Rules rules, Checker checker = {});
    // With the rules and the checker that the parent has now, besides its own.
    AdPlacementSpec(std::string name, const AdPlacementSpec& parent, Rules extraRules = {}, Checker extraChecker = {});

    bool IsAvailable() const;
    bool IsAvailableByConfig() const;  // the rules only

    AdModule PlacementModule() const { return module; }
    const std::string& PlacementName() const { return name; }
    const Rules& AdAvailabilityParameters() const { return rules; }  // in the order in which they are asked
    const Checker& PlacementAvailabilityChecker() const { return checker; }

private:
    void SortRules();

    AdModule module;
    std::string name;
    Rules rules;
    Checker checker;  // may be empty
};

// All placements, by format and name.
class AdPlacementsController {
public:
    void AddPlacement(AdPlacementSpec placement);  // replaces one of the same name
    const AdPlacementSpec* GetPlacement(AdModule module, const std::string& name) const;

    // A name that nobody has registered becomes a copy of its format's default placement.
    bool IsAdModuleByPlacementAvailable(AdModule module, const std::string& name);
    // Whether exactly this placement exists and its rules are met.
    bool IsAdModuleByPlacementConfigAvailable(AdModule module, const std::string& name) const;

private:
    std::map<AdModule, std::map<std::string, AdPlacementSpec>> advertisingPlacements;
};

}  // namespace Ads
