#pragma once
#include "engine/scene/Component.h"

namespace Kit {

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
