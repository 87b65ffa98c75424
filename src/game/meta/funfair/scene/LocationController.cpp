#include "game/meta/funfair/scene/LocationController.h"

#include "game/meta/funfair/IFunFairDecorService.h"
#include "game/meta/funfair/scene/DecorObject.h"
#include "game/meta/funfair/scene/ItemGroup.h"
#include "game/meta/funfair/scene/LocationLockVisual.h"
#include "game/services/ServicesHub.h"
#include "game/services/data/DataHub.h"
#include "game/services/data/FunFairData.h"
#include "game/services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

void LocationController::Describe(Describer<LocationController>& type) {
    type.Base<Component>();
    type.Field("locationId", &LocationController::locationId);
    type.Field("cameraAnchor", &LocationController::cameraAnchor);
    type.Field("decorRoot", &LocationController::decorRoot);
}
ENGINE_REGISTER(LocationController);

void LocationController::OnWake() {
    gameEventService = &ServicesHub::Instance().GameEventService();
    fairDecorService = &ServicesHub::Instance().FunFairDecor();
    const std::vector<ItemGroup*> groups = Owner().GetAllBelow<ItemGroup>(true);
    itemGroups.assign(groups.begin(), groups.end());
    initialRoots.Collect(Owner());
    InitializeDecorObjects(decorRoot.Get());
}

void LocationController::OnEnable() {
    unlockStarted =
        gameEventService->FunFairEvents.LocationVisualUnlockStarted.Subscribe({this, &LocationController::ShowOpening});
}

void LocationController::OnDisable() {
    unlockStarted.End();
    initialRoots.Rest();
}

void LocationController::InitializeDecorObjects(const Transform* root) {
    if (!root) return;
    const std::vector<DecorObject*> objects = root->Owner().GetAllBelow<DecorObject>(true);
    if (objects.empty()) return;
    for (DecorObject* object : objects) object->Initialize(locationId);
    fairDecorService->SetObjects(objects);
}

LocationLockVisual* LocationController::GetLockVisual() const { return Get<LocationLockVisual>(); }

void LocationController::InitializeLockedState(bool isLocked) {
    if (LocationLockVisual* lock = GetLockVisual()) lock->SetLockedImmediately(isLocked);
    initialRoots.SetActive(!isLocked);
}

void LocationController::ShowUnlockedItemsImmediately(const VariantProvider& provider) {
    for (const Ref<ItemGroup>& group : itemGroups) {
        if (const auto variantId = provider(group->ItemId())) group->TryShowVariantImmediately(*variantId);
    }
}

ItemGroup* LocationController::FindItemGroup(const std::string& itemId) const {
    for (const Ref<ItemGroup>& group : itemGroups) {
        if (group->ItemId() == itemId) return group.Get();
    }
    return nullptr;
}

std::vector<std::string> LocationController::GetItemGroupIds() const {
    std::vector<std::string> ids;
    for (const Ref<ItemGroup>& group : itemGroups) ids.push_back(group->ItemId());
    return ids;
}

std::vector<std::string> LocationController::GetAllLocationIds() { return DataHub::FunFair().AllLocationIds(); }

void LocationController::ShowOpening(const std::string& id) {
    if (id != locationId) return;
    const auto finish = [this] { gameEventService->FunFairEvents.LocationVisualUnlockFinished.Raise(locationId); };
    if (initialRoots.IsEmpty()) finish();
    else initialRoots.DropIn().AppendCallback(finish);
}

}  // namespace Tambrel
