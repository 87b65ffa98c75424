/*
 * Keeps the chosen cannon, grinder and grindable as enum names in the preferences. The setters
 * store a name as it is given, and the getters check it at each call, so what is stored may be
 * unusable but what comes back is a real skin and not None. The lists of items that come for free
 * are fixed and don't depend on the preferences.
 */
#include "services/player/Skins.h"

#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

namespace {

// A skin that this game doesn't have reads as the starting one.
template <class E>
E Read(const IPrefsService& prefs, const std::string& key, E startingSkin) {
    const std::optional<E> stored = ParseEnum<E>(prefs.GetString(key, ""));
    const std::vector<E> known = ValuesOf<E>();
    // The test for a value has to stand first, since the other two read it. A stored None is
    // refused as well, so for the grindable it reads as DarkBark.
    const bool isKnown = stored && *stored != E::None && std::ranges::find(known, *stored) != known.end();
    return isKnown ? *stored : startingSkin;
}

}  // namespace

const std::vector<InventoryItem>& Skins::StartingInventoryItems() {
    // Static, so the returned reference stays valid after the call.
    static const std::vector<InventoryItem> items = {StartingCannonSkin, StartingGrindable, StartingGrinderSkin};
    return items;
}

const std::vector<InventoryItem>& Skins::UnicornItems() {
    static const std::vector<InventoryItem> items = {CannonSkinType::Unicorn, GrinderSkinType::Unicorn};
    return items;
}

CannonSkinType Skins::CannonSkin() const { return Read(prefs, PrefsKeys::Upgrade::CannonSkin, StartingCannonSkin); }
GrinderSkinType Skins::GrinderSkin() const { return Read(prefs, PrefsKeys::Upgrade::GrinderSkin, StartingGrinderSkin); }
GrindableType Skins::GrindableSkin() const { return Read(prefs, PrefsKeys::Upgrade::GrindableSkin, StartingGrindable); }

// Since the name is stored and not the number, enum values may change their order, but renaming
// one sends its players back to the starting skin.
void Skins::SetCannonSkin(CannonSkinType skin) { prefs.SetString(PrefsKeys::Upgrade::CannonSkin, NameOf(skin)); }
void Skins::SetGrinderSkin(GrinderSkinType skin) { prefs.SetString(PrefsKeys::Upgrade::GrinderSkin, NameOf(skin)); }
void Skins::SetGrindableSkin(GrindableType skin) { prefs.SetString(PrefsKeys::Upgrade::GrindableSkin, NameOf(skin)); }

void Skins::SetStartSkins(InventoryItemType type) {
    // Each type resets its own skin only; a type that is none of these three changes nothing.
    if (type == InventoryItemType::Cannon) SetCannonSkin(StartingCannonSkin);
    if (type == InventoryItemType::Grinder) SetGrinderSkin(StartingGrinderSkin);
    if (type == InventoryItemType::Grindable) SetGrindableSkin(StartingGrindable);
}

}  // namespace Tambrel
