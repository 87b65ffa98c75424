#pragma once
#include "ads/placements/AdPlacementSpec.h"

#include <map>

namespace Ads {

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
