#include "kit_templates/builder/data/BuilderData.h"

#include "engine/drawing/Picture.h"

#include <algorithm>
#include <set>

using namespace Engine;

namespace Kit::Builder {
namespace {

template <class Record>
std::vector<std::string> IdsOfRecords(const std::vector<Record>& records, std::string Record::*id) {
    std::vector<std::string> ids;
    for (const Record& record : records) ids.push_back(record.*id);
    return ids;
}

}  // namespace

void ItemVariant::Describe(Describer<ItemVariant>& type) { ENGINE_FIELDS(ItemVariant, variantId, unlockType, sprite); }

void ItemData::Describe(Describer<ItemData>& type) { ENGINE_FIELDS(ItemData, id, price, variants); }

bool ItemData::ValidateVariants(const std::vector<ItemVariant>& newVariants) {
    return !newVariants.empty() && BuilderData::CheckForDuplicates(IdsOfRecords(newVariants, &ItemVariant::variantId));
}

void TrophyData::Describe(Describer<TrophyData>& type) { ENGINE_FIELDS(TrophyData, title, levels); }

void BuilderScrollData::Describe(Describer<BuilderScrollData>& type) {
    ENGINE_FIELDS(BuilderScrollData, widthSensitivity, inertia, inertiaStopSpeed);
}

void BuilderData::Describe(Describer<BuilderData>& type) {
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(BuilderData, itemsUnlockOrder, locationIds, locationIdsUnlockedByDefault, trophiesTypes,
                  trophiesLocationId, scrollData, builderBackgroundGradient);
}
ENGINE_REGISTER(BuilderData);

std::vector<std::string> BuilderData::GetAllItemIds() const { return IdsOfRecords(itemsUnlockOrder, &ItemData::id); }

const ItemData& BuilderData::GetItemData(const std::string& itemId) const {
    if (std::ranges::count(itemsUnlockOrder, itemId, &ItemData::id) != 1) {
        throw InvalidOperation("BuilderData must have exactly one item called " + itemId + ".");
    }
    return *std::ranges::find(itemsUnlockOrder, itemId, &ItemData::id);
}

std::vector<std::string> BuilderData::TrophyTypes() const { return trophiesTypes.Keys(); }

const Tambrel::AssetLink* BuilderData::GetTrophyTemplate(const std::string& type, int level) const {
    const TrophyData* trophy = GetTrophyData(type);
    if (!trophy || level < 1 || level > std::ssize(trophy->levels)) return nullptr;
    return &trophy->levels[static_cast<size_t>(level - 1)];
}

bool BuilderData::CheckItemsOrderDuplicates(const std::vector<ItemData>& order) {
    return CheckForDuplicates(IdsOfRecords(order, &ItemData::id));
}

bool BuilderData::CheckForDuplicates(const std::vector<std::string>& ids) {
    return std::set<std::string>(ids.begin(), ids.end()).size() == ids.size();
}

}  // namespace Kit::Builder
