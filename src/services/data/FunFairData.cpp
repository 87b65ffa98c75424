/*
 * Answers questions about the fair's locations and items from lists in the asset and one fixed
 * table in the code. The table ties worlds to the locations they open; it completes the list of
 * location ids and also serves the lookup by world, which needs no loaded asset. Item lookups go
 * through itemsUnlockOrder, whose ids must be unique.
 */
#include "services/data/FunFairData.h"

#include "engine/resources/ContentProblem.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

namespace {

// Several worlds share a location, so the ids repeat here; a world without a row opens nothing.
const Dictionary<EnvironmentType, std::string> locationIdsOpenedWithEnvironment = {
    {EnvironmentType::BonusKitchen, FunFairData::KitchenBonus},
    {EnvironmentType::MinigunKitchen, FunFairData::KitchenBonus},
    {EnvironmentType::BonusPirates, FunFairData::PiratesBonus},
    {EnvironmentType::BonusIsles, FunFairData::PiratesBonus},
    {EnvironmentType::BonusIsles02, FunFairData::PiratesBonus},
    {EnvironmentType::BonusIsles03, FunFairData::PiratesBonus},
};

}  // namespace

void ItemVariant::Describe(Describer<ItemVariant>& type) { ENGINE_FIELDS(ItemVariant, variantId, unlockType); }

void ItemData::Describe(Describer<ItemData>& type) { ENGINE_FIELDS(ItemData, id, priceHammers, variants); }

void FunFairScrollData::Describe(Describer<FunFairScrollData>& type) {
    ENGINE_FIELDS(FunFairScrollData, widthSensitivity, inertia, inertiaStopSpeed);
}

void FunFairData::Describe(Describer<FunFairData>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(FunFairData, itemsUnlockOrder, simpleLocationIds, locationIdsUnlockedByDefault, silentLocationIds,
                  trophiesLocationId, scrollData);
}
ENGINE_REGISTER(FunFairData);

std::vector<std::string> FunFairData::AllLocationIds() const {
    std::vector<std::string> ids = simpleLocationIds;
    // Adds one id for each row of the table, not for each location: KitchenBonus comes twice and
    // PiratesBonus four times, after the simple ids. A caller that needs each id once must remove
    // the repeats.
    for (const auto& [environment, id] : locationIdsOpenedWithEnvironment) ids.push_back(id);
    return ids;
}

std::optional<std::string> FunFairData::GetLocationIdOpenedWithEnvironment(EnvironmentType environment) {
    const std::string* id = locationIdsOpenedWithEnvironment.Find(environment);
    return id ? std::optional(*id) : std::nullopt;
}

std::vector<std::string> FunFairData::GetAllItemIds() const {
    std::vector<std::string> ids;
    for (const ItemData& item : itemsUnlockOrder) ids.push_back(item.id);
    return ids;
}

const ItemData& FunFairData::GetItemData(std::string_view itemId) const {
    const auto hasId = [&](const ItemData& item) { return item.id == itemId; };
    const auto found = std::ranges::find_if(itemsUnlockOrder, hasId);
    // Counting goes through the whole list, so an id that occurs twice is reported as well as one
    // that is missing; find_if alone would stop at the first.
    if (std::ranges::count_if(itemsUnlockOrder, hasId) != 1) {
        ContentProblem::Raise(
            {Path() + ".yaml", "", "itemsUnlockOrder", "There must be exactly one " + std::string(itemId) + "."});
    }
    return *found;
}

}  // namespace Tambrel
