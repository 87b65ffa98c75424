#pragma once
#include "services/inventory/CannonSkinType.h"
#include "services/inventory/GrindableType.h"
#include "services/inventory/GrinderSkinType.h"
#include "services/inventory/InventoryItemType.h"
#include "services/inventory/TargetType.h"

namespace Tambrel {

// One thing that a player can own: a cannon, a toy, a grinder or a target.
//
//     shop->TryUnlockItem(CannonSkinType::Gold, true);
class InventoryItem {
public:
    InventoryItem(CannonSkinType skin) : type(InventoryItemType::Cannon), value(skin) {}
    InventoryItem(GrindableType grindable) : type(InventoryItemType::Grindable), value(grindable) {}
    InventoryItem(GrinderSkinType skin) : type(InventoryItemType::Grinder), value(skin) {}
    InventoryItem(TargetType target) : type(InventoryItemType::Target), value(target) {}

    InventoryItemType ItemType() const { return type; }
    const Engine::AnyEnum& AsEnum() const { return value; }
    static Engine::AnyEnum AsEnum(InventoryItemType itemType, int64_t number);  // an error for the kind None

    // An error when it is a thing of another kind.
    CannonSkinType AsCannonSkin() const { return As<CannonSkinType>(); }
    GrindableType AsGrindable() const { return As<GrindableType>(); }
    GrinderSkinType AsGrinderSkin() const { return As<GrinderSkinType>(); }
    TargetType AsTarget() const { return As<TargetType>(); }

    std::string ToString() const;  // "Cannon_Star", for reports

    // "1_1": the numbers of the kind and of the thing, as the player's inventory keeps them.
    std::string ToStored() const;
    static std::optional<InventoryItem> FromStored(std::string_view text);

    bool operator==(const InventoryItem&) const = default;

private:
    template <class E>
    E As() const;

    static std::optional<InventoryItem> FromNumber(InventoryItemType itemType, int64_t number);

    InventoryItemType type;
    Engine::AnyEnum value;
};

}  // namespace Tambrel
