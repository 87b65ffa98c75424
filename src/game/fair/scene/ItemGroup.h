#pragma once
#include "attractions/park/ItemGroupBase.h"
#include "services/data/FunFairData.h"

namespace Tambrel {

class IGameEventService;

// The game's own; the kit's is in kit_templates/builder/scene/.
// The plot of one ride. It shows the look that the player has built, or is trying.
class ItemGroup final : public Kit::ItemGroupBase {
public:
    static void Describe(Engine::Describer<ItemGroup>& type) { type.Base<ItemGroupBase>(); }

    ItemUnlockType GetUnlockType(size_t index) const;  // as the name of the look's object tells
    static std::vector<std::string> GetAllItemIds();

private:
    void OnWake() override;
    void OnEnable() override;
    std::vector<std::string> ConfiguredVariantIds() const override;

    IGameEventService* gameEventService = nullptr;
};

}  // namespace Tambrel
