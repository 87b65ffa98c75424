#include "kit_templates/builder/scene/BuilderController.h"

#include "engine/core/Run.h"
#include "engine/drawing/Camera.h"
#include "engine/resources/Template.h"
#include "kit_templates/builder/BuilderService.h"
#include "kit_templates/builder/scene/LocationController.h"

using namespace Engine;

namespace Kit::Builder {

static PerRun<Ref<BuilderController>> lastBuilderController;

void BuilderController::Describe(Describer<BuilderController>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(BuilderController, locationUnlockVfx, fairCamera);
}
ENGINE_REGISTER(BuilderController);

Ref<BuilderController> BuilderController::Instance() { return *lastBuilderController; }

Transform* BuilderController::GameRoot() {
    const IBuilderSettings* settings = BuilderService::RequiredService().Settings();
    return settings ? settings->Root() : nullptr;
}

void BuilderController::OnWake() {
    *lastBuilderController = this;
    for (auto* location : Owner().GetAllBelow<LocationController>(true))
        locationItemsControllers.emplace_back(location);
}

std::optional<ItemQueryData> BuilderController::QueryItem(const std::string& itemId) const {
    const auto found =
        std::ranges::find_if(locationItemsControllers, [&](const auto& each) { return each->FindItemGroup(itemId); });
    if (found == locationItemsControllers.end()) return std::nullopt;
    return ItemQueryData{itemId, found->Get(), (*found)->FindItemGroup(itemId)};
}

LocationController* BuilderController::FindLocationController(const std::string& locationId) const {
    const auto found = std::ranges::find(locationItemsControllers, locationId, &LocationController::LocationId);
    return found == locationItemsControllers.end() ? nullptr : found->Get();
}

}  // namespace Kit::Builder
