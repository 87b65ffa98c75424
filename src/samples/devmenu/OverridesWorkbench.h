#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

// Lays the developer overlay over the game, with every section of the overrides. The game itself never does.
class OverridesWorkbench final : public Engine::Component {
public:
    static void Describe(Engine::Describer<OverridesWorkbench>& type) { type.Base<Component>(); }

private:
    void OnUpdate() override;
    static void BuildOverlay();
};

}  // namespace Tambrel
