/*
 * Puts effects on a ride's anchors in answer to fair events about previews and unlocks. Spot
 * effects stay while this ride is previewed and are held in previewVfxs; Switch and Get effects
 * are left to expire by themselves. The handlers compare the event's item id with that of the
 * ItemGroup on the same object, so many rides can share the same events.
 */
#include "game/meta/funfair/scene/ItemGroupVfx.h"

#include "engine/animation/Animator.h"
#include "game/meta/funfair/scene/ItemGroup.h"
#include "game/services/ServicesHub.h"
#include "game/services/assets/FunFairAssetService.h"
#include "game/services/assets/IAssetServices.h"
#include "game/services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

void ItemGroupVfxAnchor::Describe(Describer<ItemGroupVfxAnchor>& type) {
    type.Field("anchor", &ItemGroupVfxAnchor::anchor);
    type.Field("shape", &ItemGroupVfxAnchor::shape);
}

void ItemGroupVfx::Describe(Describer<ItemGroupVfx>& type) {
    type.Base<Component>();
    type.Field("anchors", &ItemGroupVfx::anchors);
    type.Field("landing", &ItemGroupVfx::landing);
}
ENGINE_REGISTER(ItemGroupVfx);

void ItemGroupVfx::OnWake() {
    gameEventService = &ServicesHub::Instance().GameEventService();
    funFairAssetService = &ServicesHub::Instance().AssetServices().FunFair();
    itemGroup = Get<ItemGroup>();
    // Each handler reads the group's id, so a missing group is reported here rather than at the
    // first event.
    if (!itemGroup) throw InvalidOperation("ItemGroupVfx needs an ItemGroup beside it.");
}

void ItemGroupVfx::OnEnable() {
    if (!itemGroup) return;
    FunFairEvents& events = gameEventService->FunFairEvents;
    subscriptions.Add(events.ItemPreviewStarted, {this, &ItemGroupVfx::OnPreviewStarted});
    subscriptions.Add(events.ItemVariantPreviewed, [this](const FunFairEvents::ItemVariantPreviewInfo& info) {
        if (info.itemId == itemGroup->ItemId()) PlayOnce(ItemGroupVfxType::Switch);
    });
    subscriptions.Add(events.ItemUnlocked, [this](const FunFairEvents::ItemUnlockInfo& info) {
        if (info.itemId == itemGroup->ItemId()) Celebrate();
    });
}

void ItemGroupVfx::OnPreviewStarted(const std::string& itemId) {
    // A preview that starts on another ride ends this one's, so its spots go away.
    if (itemId != itemGroup->ItemId()) return DestroyPreviewVfxs();
    for (const ItemGroupVfxAnchor& anchor : anchors) {
        previewVfxs.emplace_back(&funFairAssetService->InstantiateItemGroupVfx(anchor, ItemGroupVfxType::Spot));
    }
}

void ItemGroupVfx::Celebrate() {
    // The landing animator is optional; the Get effects play without it.
    if (landing) landing->SetTrigger("Land");
    PlayOnce(ItemGroupVfxType::Get);
    DestroyPreviewVfxs();
}

void ItemGroupVfx::PlayOnce(ItemGroupVfxType type) {
    for (const ItemGroupVfxAnchor& anchor : anchors) {
        // Nobody keeps a reference to these, so each gets its removal time of 2 as it is created.
        funFairAssetService->InstantiateItemGroupVfx(anchor, type).DestroyAfter(2);
    }
}

void ItemGroupVfx::DestroyPreviewVfxs() {
    // The list is emptied before anything is destroyed, so no reference to an old effect stays
    // behind. An effect that is already gone is skipped.
    for (const Ref<SceneObject>& effect : std::exchange(previewVfxs, {})) {
        if (effect) effect->Destroy();
    }
}

}  // namespace Tambrel
