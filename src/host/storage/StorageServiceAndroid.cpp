/*
 * Finds the folder of a storage scope from two paths asked of Java, and keeps them so that later
 * calls stay in C++.
 */
#include "host/storage/StorageServiceAndroid.h"

namespace Host {

std::string StorageServiceAndroid::GetScopeLocation(StorageScope scope) {
    if (scope == StorageScope::Cache) return AskOnce(cacheStoragePath, "getCacheStoragePath");
    return GetScopeDefaultLocation(AskOnce(internalStoragePath, "getInternalStoragePath"), scope);
}

const std::string& StorageServiceAndroid::AskOnce(std::string& path, const std::string& method) const {
    // An empty path stands for "not asked yet", so an empty answer is asked for again.
    if (path.empty()) path = StorageServiceClass.CallStatic<std::string>(method);
    return path;
}

}  // namespace Host
