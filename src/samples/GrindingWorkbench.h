#pragma once
#include "engine/scene/Component.h"
#include "services/inventory/InventoryItem.h"

#include <vector>

namespace Tambrel {

// Hands out one toy after the other, in a scene to try the grinding in without a level.
class GrindingWorkbench final : public Engine::Component {
public:
    static void Describe(Engine::Describer<GrindingWorkbench>& type);

private:
    void OnStart() override;
    Engine::Routine HandOut();

    std::vector<GrindableType> toys;
};

}  // namespace Tambrel
