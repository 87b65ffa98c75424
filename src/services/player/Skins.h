#pragma once
#include "services/inventory/InventoryItem.h"

namespace Tambrel {

class IPrefsService;

// What the player has chosen to play with.
class Skins {
public:
    explicit Skins(IPrefsService& prefs) : prefs(prefs) {}

    static constexpr CannonSkinType StartingCannonSkin = CannonSkinType::Star;
    static constexpr GrinderSkinType StartingGrinderSkin = GrinderSkinType::Purple;
    static constexpr GrindableType StartingGrindable = GrindableType::DarkBark;

    static const std::vector<InventoryItem>& StartingInventoryItems();
    static const std::vector<InventoryItem>& UnicornItems();  // everybody gets them, too; the shop shows them first

    CannonSkinType CannonSkin() const;
    void SetCannonSkin(CannonSkinType skin);
    GrinderSkinType GrinderSkin() const;
    void SetGrinderSkin(GrinderSkinType skin);
    GrindableType GrindableSkin() const;
    void SetGrindableSkin(GrindableType grindable);

    // Back to the one that everybody starts with.
    void SetStartSkins(InventoryItemType type);

private:
    IPrefsService& prefs;
};

}  // namespace Tambrel
