#include "kit_templates/builder/progress/BuilderUnlockService.h"

#include "framework/state/CustomPrefs.h"
#include "kit_templates/builder/BuilderSounds.h"
#include "kit_templates/builder/IBuilderService.h"
#include "kit_templates/builder/data/BuilderData.h"
#include "kit_templates/builder/progress/PrefsKeys.h"

#include <algorithm>

using Tambrel::CustomPrefs;

namespace Kit::Builder {
namespace {

std::string BuiltVariantKey(const std::string& itemId, const std::string& variantId) {
    return PrefsKeys::Builder::ItemUnlockedPrefix + ("_" + itemId) + "_" + variantId;
}
std::string OpenLocationKey(const std::string& id) { return PrefsKeys::Builder::LocationUnlockedPrefix + ("_" + id); }
std::string QueuedLocationKey(const std::string& id) { return PrefsKeys::Builder::LocationQueuedPrefix + ("_" + id); }

}  // namespace

std::vector<std::string> ItemsUnlockStorage::GetUnlockedVariantIds(const std::string& itemId) const {
    std::vector<std::string> built;
    for (const ItemVariant& variant : BuilderData::Instance().GetItemData(itemId).Variants()) {
        if (CustomPrefs::GetBool(BuiltVariantKey(itemId, variant.VariantId()))) built.push_back(variant.VariantId());
    }
    return built;
}

void ItemsUnlockStorage::UnlockVariantId(const std::string& itemId, const std::string& variantId) {
    CustomPrefs::SetBool(BuiltVariantKey(itemId, variantId), true);
}

std::vector<std::string> LocationsUnlockStorage::GetUnlockedLocationIds() const {
    std::vector<std::string> open = BuilderData::Instance().LocationIds();
    std::erase_if(open, [](const std::string& id) { return !CustomPrefs::GetBool(OpenLocationKey(id)); });
    return open;
}

void LocationsUnlockStorage::UnlockLocation(const std::string& id) {
    CustomPrefs::SetBool(OpenLocationKey(id), true);
    EnqueueLocationUnlock(id);
}

bool LocationsUnlockStorage::IsLocationQueued(const std::string& id) const {
    return CustomPrefs::HasKey(QueuedLocationKey(id));
}

void LocationsUnlockStorage::QueueLocationUnlock(const std::string& id) {
    CustomPrefs::SetBool(QueuedLocationKey(id), true);
}

void LocationsUnlockStorage::EnqueueLocationUnlock(const std::string& id) {
    CustomPrefs::DeleteKey(QueuedLocationKey(id));
}

bool BuilderUnlockService::IsLocationUnlocked(const std::string& locationId) const {
    const auto isAmong = [&](const std::vector<std::string>& ids) { return std::ranges::count(ids, locationId) > 0; };
    return isAmong(BuilderData::Instance().LocationIdsUnlockedByDefault()) ||
           isAmong(locationsUnlockStorage.GetUnlockedLocationIds());
}

const ItemData* BuilderUnlockService::GetNextUnlockItemData() const {
    const ItemData* item = FirstUnbuiltItem();
    const IBuilderSettings* settings = builder.Settings();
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
    builder.Events().UnlockItem({itemId, variantId});
}

const ItemData* BuilderUnlockService::FirstUnbuiltItem() const {
    for (const ItemData& item : BuilderData::Instance().ItemsUnlockOrder()) {
        if (!GetUnlockedVariantId(item.Id())) return &item;
    }
    return nullptr;
}

}  // namespace Kit::Builder
