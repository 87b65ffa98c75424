#include "ui/kit/items/SortingLayers.h"

#include "engine/core/Log.h"

using namespace Engine;

namespace Kit {

int SortingLayerNumber(const std::string& name) {
    const std::optional<SortingLayer> layer = name.empty() ? SortingLayer::Default : ParseEnum<SortingLayer>(name);
    if (!layer) Log::Warning("There is no sorting layer \"" + name + "\".");
    return static_cast<int>(layer.value_or(SortingLayer::Default));
}

}  // namespace Kit
