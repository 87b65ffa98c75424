/*
 * Keeps unlocked items and locations as flags in the preferences, each under a key of its own. The
 * lists are made by going through the builder's data and keeping what has its flag set, so a
 * stored id that the data no longer has is left out. A location's place in the queue is a separate
 * key from its unlock flag.
 */
#include "ui/kit_templates/builder/progress/UnlockStorages.h"

#include "framework/state/CustomPrefs.h"
#include "ui/kit_templates/builder/data/BuilderData.h"
#include "ui/kit_templates/builder/progress/PrefsKeys.h"

using Tambrel::CustomPrefs;

namespace Kit::Builder {
namespace {

// The variant is part of the key, so the variants of one item are stored apart: "tree" with "red"
// ends in "_tree_red".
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
    // The key's presence is the mark, whatever its value, which is why leaving the queue deletes
    // the key instead of writing false.
    return CustomPrefs::HasKey(QueuedLocationKey(id));
}

void LocationsUnlockStorage::QueueLocationUnlock(const std::string& id) {
    CustomPrefs::SetBool(QueuedLocationKey(id), true);
}

void LocationsUnlockStorage::EnqueueLocationUnlock(const std::string& id) {
    CustomPrefs::DeleteKey(QueuedLocationKey(id));
}

}  // namespace Kit::Builder
