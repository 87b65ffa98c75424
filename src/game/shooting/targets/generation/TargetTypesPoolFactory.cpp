#include "game/shooting/targets/generation/TargetTypesPoolFactory.h"

#include "engine/core/Dictionary.h"
#include "services/ServicesHub.h"
#include "services/data/DataHub.h"
#include "services/data/TargetsData.h"
#include "services/shop/IShopService.h"

using namespace Engine;

namespace Tambrel {

namespace {

const Dictionary<EnvironmentType, TargetTypeSet> BonusLevelSets = {
    {EnvironmentType::BonusKitchen, TargetTypeSet::Kitchen}, {EnvironmentType::MinigunKitchen, TargetTypeSet::Kitchen},
    {EnvironmentType::BonusPirates, TargetTypeSet::Pirates}, {EnvironmentType::BonusIsles, TargetTypeSet::Isles},
    {EnvironmentType::BonusIsles02, TargetTypeSet::Isles02}, {EnvironmentType::BonusIsles03, TargetTypeSet::Isles03},
};

}  // namespace

std::vector<TargetType> TargetTypesPoolFactory::Create(EnvironmentType environment) {
    const TargetTypeSet* own = BonusLevelSets.Find(environment);
    return own ? GetTypesBySet(*own) : GetUnlockedTargetTypes();
}

void TargetTypesPoolFactory::EnsureUnlockedByDefaultTargets() {
    IShopService& shop = ServicesHub::Instance().ShopService();
    // Owning some target says nothing: where a boss or a bonus world comes first, a chest gives one before any row.
    for (const TargetType type : DataHub::Targets().targetsUnlockedByDefault) {
        if (ShopItem* given = shop.TryUnlockItem(type, false)) given->IsNew = false;
    }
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
