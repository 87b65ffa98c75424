#pragma once
#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"
#include "game/meta/funfair/FunFairTypes.h"

namespace Engine {
class Animator;
}

namespace Tambrel {

class FunFairAssetService;
class IGameEventService;
class ItemGroup;

// Where effects of a ride appear, and how large.
struct ItemGroupVfxAnchor {
    static void Describe(Engine::Describer<ItemGroupVfxAnchor>& type);

    Engine::Transform& Anchor() const { return *anchor; }
    ItemGroupVfxShape GetShape(ItemGroupVfxType) const { return shape; }

    Engine::Ref<Engine::Transform> anchor;
    ItemGroupVfxShape shape = ItemGroupVfxShape::None;
};

// Beside an ItemGroup: marks its plot while the player chooses, and celebrates each try and the purchase.
class ItemGroupVfx final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ItemGroupVfx>& type);

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override { subscriptions.End(); }

    void OnPreviewStarted(const std::string& itemId);
    void Celebrate();
    void PlayOnce(ItemGroupVfxType type);
    void DestroyPreviewVfxs();

    // Set in the template
    std::vector<ItemGroupVfxAnchor> anchors;
    Engine::Ref<Engine::Animator> landing;  // gets the trigger "Land" when the ride is bought; may be missing

    IGameEventService* gameEventService = nullptr;
    const FunFairAssetService* funFairAssetService = nullptr;
    Engine::Ref<ItemGroup> itemGroup;
    std::vector<Engine::Ref<Engine::SceneObject>> previewVfxs;
    Engine::Subscriptions subscriptions;
};

}  // namespace Tambrel
