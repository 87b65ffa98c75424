#pragma once
#include "engine/scene/Transform.h"
#include "services/inventory/CannonSkinType.h"

namespace Tambrel {

class Cannon;

// Puts the cannon that the player has chosen into a level.
class CannonSkinController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<CannonSkinController>& type);

    Tambrel::Cannon& Cannon() const { return *cannon; }

private:
    void OnWake() override;

    Engine::Ref<Engine::Transform> canonRoot;
    CannonSkinType defaultCannonSkin = CannonSkinType::None;  // of a level with a cannon of its own
    Engine::Ref<Tambrel::Cannon> cannon;
};

}  // namespace Tambrel
