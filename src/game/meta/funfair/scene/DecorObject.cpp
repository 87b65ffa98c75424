/*
 * Tracks how much of one decoration is built and adds its next missing piece on request.
 * Completion isn't stored here: the decor service is asked about each piece, and only the
 * resulting status is kept. Initialize has to run before the status, the completed count or
 * OpenItem is used, because it fetches the services they call.
 */
#include "game/meta/funfair/scene/DecorObject.h"

#include "engine/drawing/Picture.h"
#include "game/meta/funfair/IFunFairDecorService.h"
#include "game/meta/funfair/IFunFairUnlockService.h"
#include "game/meta/funfair/cameras/FunFairFreeLookTarget.h"
#include "game/services/ServicesHub.h"
#include "game/services/events/GameEvents.h"
#include "ui/kit/park/DecorItem.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

void DecorObject::Describe(Describer<DecorObject>& type) { type.Base<Component>().Field("icon", &DecorObject::icon); }
ENGINE_REGISTER(DecorObject);

void DecorObject::Initialize(const std::string& newLocationId) {
    ServicesHub& hub = ServicesHub::Instance();
    gameEventService = &hub.GameEventService();
    funFairUnlockService = &hub.FunFairUnlockService();
    funFairDecorService = &hub.FunFairDecor();
    locationId = newLocationId;
    UpdateStatus();
    UpdateDecorItems();
}

// A locked location wins over any progress. An unlocked one is Complete when the counts match, so
// 3 of 3 is Complete, 2 of 3 is Incomplete, and a decoration without pieces, 0 of 0, is Complete.
void DecorObject::UpdateStatus() {
    if (!funFairUnlockService->IsLocationUnlocked(locationId)) status = DecorObjectStatus::Locked;
    else status = IsObjectCompleted() ? DecorObjectStatus::Complete : DecorObjectStatus::Incomplete;
}

void DecorObject::OpenItem(const std::string& placement) {
    // Pieces open in the order of DecorItems(), the first incomplete one next. With everything
    // complete nothing is unlocked and no event goes out.
    const auto next = std::ranges::find_if(DecorItems(), [this](const auto& item) { return !IsCompleted(*item); });
    if (next == DecorItems().end()) return;
    Kit::DecorItem& item = **next;
    funFairDecorService->UnlockItem(locationId, item);
    item.Open();
    // Refreshed before the events, so that a listener reading Status() already sees the effect of
    // this piece.
    UpdateStatus();
    gameEventService->FunFairDecorEvents.ItemOpened.Raise(*this);
    gameEventService->FunFairDecorEvents.RewardedVideoSucceeded.Raise({placement, item.GetName()});
}

FunFairFreeLookTarget* DecorObject::Target() const { return Get<FunFairFreeLookTarget>(); }

const std::vector<Ref<Kit::DecorItem>>& DecorObject::DecorItems() const {
    // Collected on first use and then kept, so pieces added below the object later aren't noticed.
    if (!decorItems) {
        const std::vector<Kit::DecorItem*> items = Owner().GetAllBelow<Kit::DecorItem>(true);
        decorItems.emplace(items.begin(), items.end());
    }
    return *decorItems;
}

int DecorObject::ItemCompletedCount() const {
    return static_cast<int>(
        std::ranges::count_if(DecorItems(), [this](const auto& item) { return IsCompleted(*item); }));
}

void DecorObject::UpdateDecorItems() {
    for (const Ref<Kit::DecorItem>& item : DecorItems()) item->SetActive(IsCompleted(*item));
}

bool DecorObject::IsCompleted(const Kit::DecorItem& item) const {
    return funFairDecorService->IsItemCompleted(locationId, item);
}

}  // namespace Tambrel
