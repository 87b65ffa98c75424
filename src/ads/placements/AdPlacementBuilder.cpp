/*
 * Turns a placement's description into a working spec by looking up its rules and, if it names
 * one, its parent. Both must have been added beforehand, or an error is thrown and no spec is
 * made.
 */
#include "ads/placements/AdPlacementBuilder.h"

#include "engine/text/Format.h"

namespace Ads {

AdPlacementSpec AdPlacementBuilder::CreatePlacementSpec(const AdPlacementModel& model) const {
    AdPlacementSpec::Rules rules;
    for (const std::string& key : model.AvailabilityParametersKeys) {
        // Looked up under the placement's own format, and copied. Replacing a rule in the library
        // later doesn't change specs already built.
        rules.push_back(library.GetAdAvailabilityParameter(model.PlacementModule, key));
    }
    if (model.ExistedPlacementName.empty()) {
        return {model.PlacementModule, model.PlacementName, std::move(rules), model.PlacementAvailabilityChecker};
    }
    const AdPlacementSpec* parent = placements.GetPlacement(model.PlacementModule, model.ExistedPlacementName);
    if (!parent) {
        throw Engine::ArgumentError(Engine::Format("{0} placement with name {1} doesn't exist",
                                                   Engine::NameOf(model.PlacementModule), model.ExistedPlacementName));
    }
    // No format is passed, because the child takes its parent's.
    return {model.PlacementName, *parent, std::move(rules), model.PlacementAvailabilityChecker};
}

}  // namespace Ads
