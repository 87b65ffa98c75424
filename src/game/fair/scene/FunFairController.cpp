#include "game/fair/scene/FunFairController.h"

#include "engine/meshes/MeshHolder.h"
#include "game/fair/scene/LocationController.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(FunFairController);

void FunFairController::OnWake() {
    const std::vector<LocationController*> all = Owner().GetAllBelow<LocationController>(true);
    locationItemsControllers.assign(all.begin(), all.end());
}

// The fair stays for good, and the levels need the room: the graphics card gets its models anew at each visit.
void FunFairController::OnDisable() {
    for (const MeshHolder* holder : Owner().GetAllBelow<MeshHolder>(true)) {
        if (holder->GetMesh()) holder->GetMesh()->drawingData.reset();
    }
}

std::optional<ItemQueryData> FunFairController::QueryItem(const std::string& itemId) const {
    for (const Ref<LocationController>& location : locationItemsControllers) {
        if (ItemGroup* group = location->FindItemGroup(itemId)) return ItemQueryData{itemId, location.Get(), group};
    }
    return std::nullopt;
}

LocationController* FunFairController::FindLocationController(const std::string& locationId) const {
    for (const Ref<LocationController>& location : locationItemsControllers) {
        if (location->LocationId() == locationId) return location.Get();
    }
    return nullptr;
}

}  // namespace Tambrel
