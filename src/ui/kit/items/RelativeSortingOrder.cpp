#include "ui/kit/items/RelativeSortingOrder.h"

#include "engine/canvas/Canvas.h"
#include "engine/drawing/Renderable.h"
#include "ui/kit/items/SortingLayers.h"
#include "ui/kit/items/UiPopup.h"
#include "ui/kit/items/UiScreen.h"

using namespace Engine;

namespace Kit {

void RelativeSortingOrder::Describe(Describer<RelativeSortingOrder>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(RelativeSortingOrder, isDynamic, order);
}
ENGINE_REGISTER(RelativeSortingOrder);

void RelativeSortingOrder::Apply(const std::string& layerName, int rootOrder) {
    const auto sort = [&](auto& drawn) {
        drawn.sortingLayer = SortingLayerNumber(layerName);
        drawn.sortingOrder = rootOrder + order;
    };
    if (auto* renderer = Get<Renderable>()) sort(*renderer);
    else if (auto* canvas = Get<Canvas>()) sort(*canvas);
}

void RelativeSortingOrder::OnEnable() {
    if (!isDynamic) return;
    const UiItem* item = GetAbove<UiScreen>();
    if (!item) item = GetAbove<UiPopup>();
    if (item) Apply(item->SortingLayerName(), item->SortingOrder());
}

}  // namespace Kit
