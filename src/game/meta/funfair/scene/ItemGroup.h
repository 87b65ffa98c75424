#pragma once
#include "engine/core/Event.h"
#include "game/meta/funfair/FunFairTypes.h"
#include "ui/kit/park/ItemGroupBase.h"

namespace Tambrel {

class IGameEventService;

// The plot of one ride. It shows the look that the player has built, or is trying.
class ItemGroup final : public Kit::ItemGroupBase {
public:
    static void Describe(Engine::Describer<ItemGroup>& type) { type.Base<ItemGroupBase>(); }

    ItemUnlockType GetUnlockType(size_t index) const;  // as the name of the look's object tells
    static std::vector<std::string> GetAllItemIds();

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override { previewed.End(); }
    std::vector<std::string> ConfiguredVariantIds() const override;

    IGameEventService* gameEventService = nullptr;
    Engine::Subscription previewed;
};

}  // namespace Tambrel
