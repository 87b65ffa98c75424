#pragma once
#include "engine/scene/Transform.h"
#include "services/inventory/GrinderSkinType.h"

namespace Tambrel {

// Puts the grinding wheel that the player has chosen into a level.
class GrinderSkinController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<GrinderSkinController>& type);

private:
    void OnWake() override;

    Engine::Ref<Engine::Transform> grinderRoot;
    GrinderSkinType defaultGrinderSkin = GrinderSkinType::None;  // of a level with a wheel of its own
};

}  // namespace Tambrel
