/*
 * Chooses the target types for a level: environments with a set of their own get that set, the
 * others get what the player has unlocked. A player with no unlocked target is given the defaults
 * first, so that step has to come before the unlocked items are read.
 */
#include "game/meta/targets/generation/TargetTypesPoolFactory.h"

#include "game/services/ServicesHub.h"
#include "game/services/data/DataHub.h"
#include "game/services/data/TargetsData.h"
#include "game/services/shop/IShopService.h"

using namespace Engine;

namespace Tambrel {

namespace {

TargetTypeSet OwnSetOf(EnvironmentType environment) {
    switch (environment) {
        case EnvironmentType::BonusKitchen:
        case EnvironmentType::MinigunKitchen: return TargetTypeSet::Kitchen;
        case EnvironmentType::BonusPirates: return TargetTypeSet::Pirates;
        case EnvironmentType::BonusIsles: return TargetTypeSet::Isles;
        case EnvironmentType::BonusIsles02: return TargetTypeSet::Isles02;
        case EnvironmentType::BonusIsles03: return TargetTypeSet::Isles03;
        // None tells Create to use the unlocked targets, so an environment without a case here
        // falls back to those.
        default: return TargetTypeSet::None;
    }
}

}  // namespace

std::vector<TargetType> TargetTypesPoolFactory::Create(EnvironmentType environment) {
    const TargetTypeSet own = OwnSetOf(environment);
    return own != TargetTypeSet::None ? GetTypesBySet(own) : GetUnlockedTargetTypes();
}

void TargetTypesPoolFactory::EnsureUnlockedByDefaultTargets() {
    IShopService& shop = ServicesHub::Instance().ShopService();
    // One unlocked target is enough to skip this, so types added to the defaults later don't reach
    // such a player from here.
    if (shop.GetUnlockedCount(InventoryItemType::Target) > 0) return;
    for (const TargetType type : DataHub::Targets().targetsUnlockedByDefault) shop.TryUnlockItem(type, false);
    // Comes after the unlocking, so that the reset takes in the defaults too.
    shop.ResetNewItems(InventoryItemType::Target);
}

std::vector<TargetType> TargetTypesPoolFactory::GetUnlockedTargetTypes() {
    EnsureUnlockedByDefaultTargets();
    IShopService& shop = ServicesHub::Instance().ShopService();
    std::vector<TargetType> pool;
    for (const ShopItem* item : shop.GetUnlockedItems(InventoryItemType::Target)) {
        pool.push_back(item->InventoryItem.AsTarget());
    }
    return pool;
}

}  // namespace Tambrel
