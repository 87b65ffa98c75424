/*
 * Answers what of the park is unlocked and what comes next, from the builder's data and the unlock
 * storages. The next item is the first in the unlock order without a built variant, so its price
 * and whether it can be paid both rest on FirstUnbuiltItem. UnlockItem writes to the storage that
 * these queries read, so they move on to the following item by themselves.
 */
#include "ui/kit_templates/builder/progress/BuilderUnlockService.h"

#include "ui/kit_templates/builder/BuilderSounds.h"
#include "ui/kit_templates/builder/IBuilderService.h"
#include "ui/kit_templates/builder/data/BuilderData.h"

#include <algorithm>

namespace Kit::Builder {

bool BuilderUnlockService::IsLocationUnlocked(const std::string& locationId) const {
    const auto isAmong = [&](const std::vector<std::string>& ids) { return std::ranges::count(ids, locationId) > 0; };
    return isAmong(BuilderData::Instance().LocationIdsUnlockedByDefault()) ||
           isAmong(locationsUnlockStorage.GetUnlockedLocationIds());
}

const ItemData* BuilderUnlockService::GetNextUnlockItemData() const {
    const ItemData* item = FirstUnbuiltItem();
    const IBuilderSettings* settings = builder.Settings();
    // Null can mean that all is built, that there are no settings, or that the currency falls
    // short.
    return item && settings && settings->IsEnoughCurrency(item->Price()) ? item : nullptr;
}

int BuilderUnlockService::GetNextUnlockPrice() const {
    const ItemData* item = FirstUnbuiltItem();
    return item ? item->Price() : -1;
}

std::optional<std::string> BuilderUnlockService::GetUnlockedVariantId(const std::string& itemId) const {
    const std::vector<std::string> built = itemsUnlockStorage.GetUnlockedVariantIds(itemId);
    if (built.empty()) return std::nullopt;
    return built.front();
}

void BuilderUnlockService::UnlockItem(const std::string& itemId, const std::string& variantId) {
    itemsUnlockStorage.UnlockVariantId(itemId, variantId);
    if (const IBuilderSettings* settings = builder.Settings()) PlayBuilderSound(settings->BuildingUnlockSoundKey());
    // Told after the storage is written, so a listener that asks already finds the item unlocked.
    builder.Events().UnlockItem({itemId, variantId});
}

const ItemData* BuilderUnlockService::FirstUnbuiltItem() const {
    for (const ItemData& item : BuilderData::Instance().ItemsUnlockOrder()) {
        if (!GetUnlockedVariantId(item.Id())) return &item;
    }
    return nullptr;
}

}  // namespace Kit::Builder
