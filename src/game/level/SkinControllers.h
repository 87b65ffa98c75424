#pragma once
#include "engine/scene/Transform.h"
#include "services/inventory/InventoryItem.h"

namespace Tambrel {

class Cannon;

// Puts the grinding wheel that the player has chosen into a level.
class GrinderSkinController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<GrinderSkinController>& type);

private:
    void OnWake() override;

    Engine::Ref<Engine::Transform> grinderRoot;
    GrinderSkinType defaultGrinderSkin = GrinderSkinType::None;  // of a level with a wheel of its own
};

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
