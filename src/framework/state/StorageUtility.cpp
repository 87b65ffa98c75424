#include "framework/state/StorageUtility.h"

#include "framework/state/CustomPrefs.h"

namespace Tambrel {

std::string AndroidPrefsStorage::Load(const std::string& key) const { return CustomPrefs::GetString(key); }
void AndroidPrefsStorage::Save(const std::string& key, const std::string& value) { CustomPrefs::SetString(key, value); }
void AndroidPrefsStorage::Remove(const std::string& key) { CustomPrefs::DeleteKey(key); }

StorageUtility& StorageUtility::Instance() {
    static StorageUtility instance;
    return instance;
}

StorageUtility::StorageUtility() : concreteStorage(std::make_unique<AndroidPrefsStorage>()) {
    concreteStorage->Initialize();
}

}  // namespace Tambrel
