#pragma once
#include "attractions/park/ParkTypes.h"
#include "engine/resources/Asset.h"
#include "services/levels/LevelInfo.h"

namespace Tambrel {

using Kit::DecorObjectStatus;
using Kit::ItemGroupVfxType;
using Kit::ItemUnlockType;

// The size of the effects around a ride.
ENGINE_ENUM(ItemGroupVfxShape, int, None = 0, S = 1, M = 2, ShootAlley = 100)

struct ItemVariant {
    static void Describe(Engine::Describer<ItemVariant>& type);
    std::string variantId;
    ItemUnlockType unlockType = ItemUnlockType::None;
};

// A ride or stall, of which the player picks one look.
struct ItemData {
    static void Describe(Engine::Describer<ItemData>& type);
    std::string id;
    int priceHammers = 0;
    std::vector<ItemVariant> variants;
};

// How the finger moves the camera over the fair.
struct FunFairScrollData {
    static void Describe(Engine::Describer<FunFairScrollData>& type);
    float widthSensitivity = 1;  // world units for a drag across the whole screen
    float inertia = 0;           // the part of the speed that is left after a second
    float inertiaStopSpeed = 0;  // screen widths a second
};

class FunFairData final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<FunFairData>& type);

    // The locations that the bonus worlds open.
    static constexpr const char* KitchenBonus = "KitchenBonus";
    static constexpr const char* PiratesBonus = "PiratesBonus";

    std::vector<ItemData> itemsUnlockOrder;
    std::vector<std::string> simpleLocationIds;  // not opened by a level's world
    std::vector<std::string> locationIdsUnlockedByDefault;
    std::vector<std::string> silentLocationIds;  // open without a fanfare
    std::string trophiesLocationId;
    FunFairScrollData scrollData;

    std::vector<std::string> AllLocationIds() const;  // one that several worlds open comes once for each
    // The part of the fair that opens when the player has been in a world; nothing for most.
    static std::optional<std::string> GetLocationIdOpenedWithEnvironment(EnvironmentType environment);
    std::vector<std::string> GetAllItemIds() const;
    const ItemData& GetItemData(std::string_view itemId) const;  // an error unless there is exactly one
};

}  // namespace Tambrel
