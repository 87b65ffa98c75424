#include "ads/placements/AdPlacementsController.h"

#include "engine/text/Format.h"
#include "framework/diagnostics/CustomDebug.h"

using Tambrel::CustomDebug;

namespace Ads {

void AdPlacementsController::AddPlacement(AdPlacementSpec placement) {
    auto& ofFormat = advertisingPlacements[placement.PlacementModule()];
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
    if (module == AdModule::Interstitial) {
        CustomDebug::LogWarning(cantFind(name) + ". Default placements configuration will be used");
    }
    const AdPlacementSpec* fallback = GetPlacement(module, AdPlacementType::DefaultPlacement);
    if (!fallback) {
        CustomDebug::LogError(cantFind(AdPlacementType::DefaultPlacement));
        return false;
    }
    AddPlacement(AdPlacementSpec(name, *fallback));
    return GetPlacement(module, name)->IsAvailable();
}

bool AdPlacementsController::IsAdModuleByPlacementConfigAvailable(AdModule module, const std::string& name) const {
    const AdPlacementSpec* placement = GetPlacement(module, name);
    return placement && placement->IsAvailableByConfig();
}

}  // namespace Ads
