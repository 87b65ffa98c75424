#include "ui/screens/shop/ShopItemsGrid.h"

#include "engine/canvas/GridLayout.h"
#include "engine/canvas/RectTransform.h"
#include "engine/tweens/Tweens.h"
#include "services/ServicesHub.h"
#include "services/events/GameEvents.h"
#include "ui/screens/shop/ShopItemView.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

void ShopItemsGrid::Describe(Describer<ShopItemsGrid>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ShopItemsGrid, gridLayout, columnsNum, rowsNum, availableItems, scaleCurve, scaleDuration,
                  delayBetweenItems);
}
ENGINE_REGISTER(ShopItemsGrid);

int ShopItemsGrid::ItemsPerPage() const {
    return std::min(columnsNum * rowsNum, static_cast<int>(availableItems.size()));
}

Vector2 ShopItemsGrid::Size() const { return RectTransform::Of(*this).Size(); }

Vector2 ShopItemsGrid::ContentSize() const {
    return Size() - Vector2(gridLayout->padding.Both(0), gridLayout->padding.Both(1));
}

void ShopItemsGrid::UpdateLayout(const Rect& rect) {
    RectTransform::Of(*this).SetSize(rect.Size());
    const Vector2 cells(columnsNum, rowsNum);
    const Vector2 content = gridLayout->cellSize * cells + gridLayout->spacing * (cells - 1.0f);
    const Vector2 margin = glm::trunc((rect.Size() - content) / 2.0f);
    gridLayout->padding = {.left = margin.x, .right = margin.x, .top = margin.y, .bottom = margin.y};
    gridLayout->columns = columnsNum;
}

void ShopItemsGrid::ResetItems() {
    Tweens::Kill(Owner(), true);
    for (const Ref<ShopItemView>& cell : availableItems) {
        cell->UpdateInfo(nullptr);
        cell->Pose().SetLocalScale(Vector3(1));
    }
}

void ShopItemsGrid::PlayShowAnimation(Delegate<> callback) {
    Tweens::Kill(Owner(), true);
    const Sequence showing = Tweens::Sequence().Tagged(Owner());
    float at = 0;
    for (const Ref<ShopItemView>& cell : availableItems) {
        if (!cell->Owner().IsActive()) continue;
        at += delayBetweenItems;
        cell->Pose().SetLocalScale(Vector3(0));
        showing.Insert(at, Tweens::For(cell).ScaleTo(1, scaleDuration).Eased(scaleCurve));
    }
    showing.Then([callback] { callback(); });
    ServicesHub::Instance().GameEventService().GalleryEvents.GridItemsShowBegan.Raise();
}

void ShopItemsGrid::OnDestroy() { Tweens::Kill(Owner(), true); }

}  // namespace Tambrel
