#include "attractions/park/DecorObjectBase.h"

#include "engine/drawing/ParticleSystem.h"
#include "engine/drawing/Picture.h"
#include "engine/tweens/Tweens.h"

#include <algorithm>

using namespace Engine;

namespace Kit {

void DecorItem::Describe(Describer<DecorItem>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(DecorItem, root, showVfx);
}
ENGINE_REGISTER(DecorItem);

void DecorItem::Open() {
    root->SetLocalScale(root->LocalScale() * Vector3(1, 0, 1));
    Tweens::Sequence()
        .AppendInterval(0.6f)
        .AppendCallback([this] {
            SetActive(true);
            for (const Ref<ParticleSystem>& effect : showVfx) effect->Play();
        })
        .Append(Tweens::For(root).ScaleTo(Axis::Y, 1, 0.3f))
        .Tagged(this);
}

void DecorObjectBase::Describe(Describer<DecorObjectBase>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(DecorObjectBase, icon);
}

void DecorObjectBase::Initialize(const std::string& newLocationId) {
    locationId = newLocationId;
    UpdateStatus();
    UpdateDecorItems();
}

void DecorObjectBase::UpdateStatus() {
    if (!IsLocationUnlocked()) status = DecorObjectStatus::Locked;
    else status = IsObjectCompleted() ? DecorObjectStatus::Complete : DecorObjectStatus::Incomplete;
}

void DecorObjectBase::UpdateDecorItems() {
    for (const Ref<DecorItem>& item : DecorItems()) item->SetActive(IsCompleted(*item));
}

void DecorObjectBase::OpenItem(const std::string& placement) {
    const auto next = std::ranges::find_if(DecorItems(), [this](const auto& item) { return !IsCompleted(*item); });
    if (next == DecorItems().end()) return;
    DecorItem& item = **next;
    Complete(item);
    item.Open();
    UpdateStatus();
    OnItemOpened(item, placement);
}

const std::vector<Ref<DecorItem>>& DecorObjectBase::DecorItems() const {
    if (!decorItems) {
        const std::vector<DecorItem*> items = Owner().GetAllBelow<DecorItem>(true);
        decorItems.emplace(items.begin(), items.end());
    }
    return *decorItems;
}

int DecorObjectBase::ItemCompletedCount() const {
    return static_cast<int>(
        std::ranges::count_if(DecorItems(), [this](const auto& item) { return IsCompleted(*item); }));
}

}  // namespace Kit
