#pragma once
#include "engine/describe/Enumeration.h"
#include "engine/scene/Component.h"

namespace Kit {

// The engine numbers its sorting layers; the kit's templates call them by these names, or write the number as the name.
ENGINE_ENUM(SortingLayer, int, Background = -1, Default = 0, Foreground = 1)

int SortingLayerNumber(const std::string& name);  // no name means the default one; so does a wrong one, with a warning

// Keeps a renderer or a canvas a number of steps before or behind the screen or popup that it belongs to.
class RelativeSortingOrder final : public Engine::Component {
public:
    static void Describe(Engine::Describer<RelativeSortingOrder>& type);

    void Apply(const std::string& layerName, int rootOrder);

private:
    void OnEnable() override;

    // Set in the template
    bool isDynamic = false;  // for what comes after the item was initialised: looks for the item whenever it is enabled
    int order = 0;
};

}  // namespace Kit
