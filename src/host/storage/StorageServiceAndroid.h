#pragma once
#include "engine/bridge/Java.h"
#include "host/storage/StorageServiceBase.h"

namespace Host {

// Asks the Java side for its folders, once each.
class StorageServiceAndroid final : public StorageServiceBase {
public:
    std::string GetScopeLocation(StorageScope scope) override;

private:
    const std::string& AskOnce(std::string& path, const std::string& method) const;

    Engine::JavaClass StorageServiceClass{"org.vesk.foundation.storage.StorageService"};
    std::string internalStoragePath, cacheStoragePath;
};

}  // namespace Host
