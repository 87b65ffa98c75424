#include "attractions/park/ItemGroupVfxBase.h"

#include "engine/scene/Need.h"

using namespace Engine;

namespace Kit {

void ItemGroupVfxBase::OnWake() { itemGroup = &Need<ItemGroupBase>(*this); }

void ItemGroupVfxBase::OnPreviewStarted(const std::string& itemId) {
    if (itemId != itemGroup->ItemId()) return DestroyPreviewVfxs();
    for (SceneObject* spot : Spawn(ItemGroupVfxType::Spot)) previewVfxs.emplace_back(spot);
}

void ItemGroupVfxBase::Celebrate() {
    PlayOnce(ItemGroupVfxType::Get);
    DestroyPreviewVfxs();
}

void ItemGroupVfxBase::PlayOnce(ItemGroupVfxType type) {
    for (SceneObject* effect : Spawn(type)) effect->DestroyAfter(2);
}

void ItemGroupVfxBase::DestroyPreviewVfxs() {
    for (const Ref<SceneObject>& effect : std::exchange(previewVfxs, {})) {
        if (effect) effect->Destroy();
    }
}

}  // namespace Kit
