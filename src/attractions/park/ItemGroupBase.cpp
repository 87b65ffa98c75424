#include "attractions/park/ItemGroupBase.h"

#include "attractions/park/InitialRoots.h"
#include "engine/tweens/Tweens.h"

#include <algorithm>

using namespace Engine;

namespace Kit {

void ItemGroupVariant::Describe(Describer<ItemGroupVariant>& type) {
    ENGINE_FIELDS(ItemGroupVariant, variantId, object);
}

void ItemGroupVariant::SetItemGroup(ItemGroupBase* group) { itemGroup = group; }

std::optional<std::vector<std::string>> ItemGroupVariant::GetItemVariantIds() const {
    if (!itemGroup) return std::nullopt;
    return itemGroup->ConfiguredVariantIds();
}

void ItemGroupBase::Describe(Describer<ItemGroupBase>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ItemGroupBase, itemId, variants, cameraAnchor, availableWhenVisibleRoots);
}

void ItemGroupBase::OnWake() {
    for (ItemGroupVariant& variant : variants) {
        variant.SetItemGroup(this);
        variant.object->SetActive(false);
    }
    SetAvailableRootsActive(false);
}

void ItemGroupBase::TryShowVariantImmediately(const std::string& variantId) {
    const auto found = std::ranges::find(variants, variantId, &ItemGroupVariant::variantId);
    if (found == variants.end()) return;
    found->object->SetActive(true);
    SetAvailableRootsActive(true);
}

void ItemGroupBase::Preview(const std::string& variantId) {
    SetAvailableRootsActive(true);
    Tweens::Kill(this);
    for (const ItemGroupVariant& variant : variants) {
        variant.object->Pose().SetLocalScale(Vector3(1));
        variant.object->SetActive(false);
    }
    if (std::ranges::count(variants, variantId, &ItemGroupVariant::variantId) != 1) {
        throw InvalidOperation(itemId + " must have exactly one variant called " + variantId + ".");
    }
    SceneObject& shown = *std::ranges::find(variants, variantId, &ItemGroupVariant::variantId)->object;
    shown.SetActive(true);
    shown.Pose().SetLocalScale({1, 0, 1});
    Tweens::For(shown).ScaleTo(1.0f, 0.3f).Tagged(this);
}

bool ItemGroupBase::IsNamedForAds(size_t index) const { return NameEndsWith(*variants.at(index).object, "_ads"); }

void ItemGroupBase::SetAvailableRootsActive(bool active) {
    for (const Ref<SceneObject>& root : availableWhenVisibleRoots) root->SetActive(active);
}

}  // namespace Kit
