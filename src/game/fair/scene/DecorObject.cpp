#include "game/fair/scene/DecorObject.h"

#include "attractions/park/DecorObjectBase.h"
#include "game/fair/cameras/FunFairFreeLook.h"
#include "services/ServicesHub.h"
#include "services/events/GameEvents.h"
#include "services/fair/IFunFairServices.h"

namespace Tambrel {

ENGINE_REGISTER(DecorObject);

void DecorObject::Initialize(const std::string& newLocationId) {
    ServicesHub& hub = ServicesHub::Instance();
    gameEventService = &hub.GameEventService();
    funFairUnlockService = &hub.FunFairUnlockService();
    funFairDecorService = &hub.FunFairDecor();
    DecorObjectBase::Initialize(newLocationId);
}

FunFairFreeLookTarget* DecorObject::Target() const { return Get<FunFairFreeLookTarget>(); }

bool DecorObject::IsLocationUnlocked() const { return funFairUnlockService->IsLocationUnlocked(LocationId()); }

bool DecorObject::IsCompleted(const Kit::DecorItem& item) const {
    return funFairDecorService->IsItemCompleted(LocationId(), item);
}

void DecorObject::Complete(const Kit::DecorItem& item) { funFairDecorService->UnlockItem(LocationId(), item); }

void DecorObject::OnItemOpened(const Kit::DecorItem& item, const std::string& placement) {
    gameEventService->FunFairDecorEvents.ItemOpened.Raise(*this);
    gameEventService->FunFairDecorEvents.RewardedVideoSucceeded.Raise({placement, item.GetName()});
}

}  // namespace Tambrel
