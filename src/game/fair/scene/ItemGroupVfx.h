#pragma once
#include "attractions/park/ItemGroupVfxBase.h"
#include "services/data/FunFairData.h"

namespace Engine {
class Animator;
}

namespace Tambrel {

class FunFairAssetService;
class IGameEventService;

// Where effects of a ride appear, and how large.
struct ItemGroupVfxAnchor {
    static void Describe(Engine::Describer<ItemGroupVfxAnchor>& type);

    Engine::Transform& Anchor() const { return *anchor; }
    ItemGroupVfxShape GetShape(ItemGroupVfxType) const { return shape; }

    Engine::Ref<Engine::Transform> anchor;
    ItemGroupVfxShape shape = ItemGroupVfxShape::None;
};

// Beside an ItemGroup: the fair's effects around a ride.
class ItemGroupVfx final : public Kit::ItemGroupVfxBase {
public:
    static void Describe(Engine::Describer<ItemGroupVfx>& type);

private:
    void OnWake() override;
    void OnEnable() override;
    void Celebrate() override;
    std::vector<Engine::SceneObject*> Spawn(ItemGroupVfxType type) override;

    // Set in the template
    std::vector<ItemGroupVfxAnchor> anchors;
    Engine::Ref<Engine::Animator> landing;  // gets the trigger "Land" when the ride is bought; may be missing

    IGameEventService* gameEventService = nullptr;
    const FunFairAssetService* funFairAssetService = nullptr;
};

}  // namespace Tambrel
