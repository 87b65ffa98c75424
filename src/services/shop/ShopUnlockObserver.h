#pragma once
#include "engine/scene/Component.h"
#include "services/inventory/InventoryItem.h"

#include <vector>

namespace Tambrel {

struct ShopItem;

// Remembers what the player unlocks while it is enabled.
class ShopUnlockObserver final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ShopUnlockObserver>& type) { type.Base<Component>(); }

    // On an object of its own, kept across scenes.
    static ShopUnlockObserver& Create(const std::string& name);

    std::vector<ShopItem*> GetUnlockedItems(InventoryItemType type) const;
    void Clear() { unlockedItems.clear(); }

private:
    void OnEnable() override;

    std::vector<ShopItem*> unlockedItems;
};

}  // namespace Tambrel
