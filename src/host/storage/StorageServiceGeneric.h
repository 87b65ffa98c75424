#pragma once
#include "engine/storage/Files.h"
#include "host/storage/StorageServiceBase.h"

namespace Host {

// Uses the engine's folders, for platforms without a Java side.
class StorageServiceGeneric final : public StorageServiceBase {
public:
    std::string GetScopeLocation(StorageScope scope) override {
        if (scope == StorageScope::Cache) return Engine::Files::CacheFolder();
        return GetScopeDefaultLocation(Engine::Files::PersistentFolder(), scope);
    }
};

}  // namespace Host
