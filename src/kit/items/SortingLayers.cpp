#include "kit/items/SortingLayers.h"

#include "engine/canvas/Canvas.h"
#include "engine/core/Log.h"
#include "engine/drawing/Renderable.h"
#include "kit/items/UiPopup.h"
#include "kit/items/UiScreen.h"

using namespace Engine;

namespace Kit {

int SortingLayerNumber(const std::string& name) {
    const std::optional<SortingLayer> layer = name.empty() ? SortingLayer::Default : ParseEnum<SortingLayer>(name);
    if (!layer) Log::Warning("There is no sorting layer \"" + name + "\".");
    return static_cast<int>(layer.value_or(SortingLayer::Default));
}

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
