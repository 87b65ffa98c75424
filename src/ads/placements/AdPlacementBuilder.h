#pragma once
#include "ads/placements/AdAvailability.h"
#include "ads/placements/AdPlacementsController.h"

namespace Ads {

// Makes placements from their descriptions, which only name their rules and their parent.
class AdPlacementBuilder {
public:
    AdPlacementBuilder(const AdAvailabilityParametersLib& library, const AdPlacementsController& placements)
        : library(library), placements(placements) {}

    // An error when one of those names isn't known.
    AdPlacementSpec CreatePlacementSpec(const AdPlacementModel& model) const;

private:
    const AdAvailabilityParametersLib& library;
    const AdPlacementsController& placements;
};

}  // namespace Ads
