#include "game/fair/scene/ItemGroupVfx.h"

#include "engine/animation/Animator.h"
#include "game/assets/FunFairAssetService.h"
#include "services/ServicesHub.h"
#include "services/assets/IAssetServices.h"
#include "services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

void ItemGroupVfxAnchor::Describe(Describer<ItemGroupVfxAnchor>& type) {
    ENGINE_FIELDS(ItemGroupVfxAnchor, anchor, shape);
}

void ItemGroupVfx::Describe(Describer<ItemGroupVfx>& type) {
    type.Base<ItemGroupVfxBase>();
    ENGINE_FIELDS(ItemGroupVfx, anchors, landing);
}
ENGINE_REGISTER(ItemGroupVfx);

void ItemGroupVfx::OnWake() {
    gameEventService = &ServicesHub::Instance().GameEventService();
    funFairAssetService = &ServicesHub::Instance().AssetServices().FunFair();
    ItemGroupVfxBase::OnWake();
}

void ItemGroupVfx::OnEnable() { Listen(gameEventService->FunFairEvents); }

void ItemGroupVfx::Celebrate() {
    if (landing) landing->SetTrigger("Land");
    ItemGroupVfxBase::Celebrate();
}

std::vector<SceneObject*> ItemGroupVfx::Spawn(ItemGroupVfxType type) {
    std::vector<SceneObject*> made;
    for (const ItemGroupVfxAnchor& anchor : anchors)
        made.push_back(&funFairAssetService->InstantiateItemGroupVfx(anchor, type));
    return made;
}

}  // namespace Tambrel
