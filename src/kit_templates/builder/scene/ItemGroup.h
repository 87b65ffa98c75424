#pragma once
#include "attractions/park/ItemGroupVfxBase.h"
#include "kit_templates/builder/data/BuilderVfxData.h"

namespace Kit::Builder {

// The kit's; the game's own is in game/fair/scene/.
// The place of one of the data's items. It shows the look that the player has built, or is trying.
class ItemGroup final : public ItemGroupBase {
public:
    static void Describe(Engine::Describer<ItemGroup>& type) { type.Base<ItemGroupBase>(); }

    // For whoever checks content.
    ItemUnlockType GetUnlockType(size_t index) const;  // a video, when the look's object is called "..._ads"
    static std::vector<std::string> GetAllItemIds();

private:
    std::vector<std::string> ConfiguredVariantIds() const override;
    void OnEnable() override;
};

// Beside it, with effects from BuilderVfxData.
class ItemGroupVfx final : public ItemGroupVfxBase {
public:
    static void Describe(Engine::Describer<ItemGroupVfx>& type);

private:
    void OnEnable() override;
    std::vector<Engine::SceneObject*> Spawn(ItemGroupVfxType type) override;

    std::vector<ItemGroupVfxAnchor> anchors;  // set in the template
};

}  // namespace Kit::Builder
