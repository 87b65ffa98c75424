/*
 * Carries the storage service from its configuration to its folders. A configuration creates the
 * hub and the factory, RunAsync shares them with the service, and OnAppPause saves through that
 * hub. Folder requests are separate from this and work before RunAsync too.
 */
#include "host/storage/StorageServices.h"

#include "framework/utilities/PathUtils.h"
#include "host/data/DataSourceFactory.h"
#include "host/data/DataSourceHub.h"
#include "host/data/IDataSourceHub.h"

using namespace Engine;

namespace Host {

StorageServiceConfig::StorageServiceConfig()
    : DataSources(std::make_shared<DataSourceHub>()), DataSourceFactory(std::make_shared<Host::DataSourceFactory>()) {}

std::string StorageServiceBase::GetScopeDefaultLocation(const std::string& rootPath, StorageScope scope) {
    using Tambrel::PathUtils::AppendPathComponent;
    switch (scope) {
        // The scope decides only the last component; the root is the caller's choice.
        case StorageScope::Roaming: return AppendPathComponent(rootPath, RoamingDirectory);
        case StorageScope::Local: return AppendPathComponent(rootPath, LocalDirectory);
        case StorageScope::Cache: return AppendPathComponent(rootPath, CacheDirectory);
        default: throw NotImplemented("Unable to determine a root path for storage scope '$" + NameOf(scope) + "'");
    }
}

Task<> StorageServiceBase::RunAsync(const StorageServiceConfig& config) {
    // Copies the pointers, not the objects, so a source added to the configuration's hub later is
    // still seen here.
    dataSources = config.DataSources;
    dataSourceFactory = config.DataSourceFactory;
    return Task<>::From();
}

void StorageServiceBase::OnAppPause() {
    if (dataSources) dataSources->SaveAll();
}

std::string StorageServiceAndroid::GetScopeLocation(StorageScope scope) {
    // Java names the cache folder itself, so no "Cache" component is added, while Roaming and
    // Local both hang below the one internal path.
    if (scope == StorageScope::Cache) return AskOnce(cacheStoragePath, "getCacheStoragePath");
    return GetScopeDefaultLocation(AskOnce(internalStoragePath, "getInternalStoragePath"), scope);
}

const std::string& StorageServiceAndroid::AskOnce(std::string& path, const std::string& method) const {
    if (path.empty()) path = StorageServiceClass.CallStatic<std::string>(method);
    return path;
}

}  // namespace Host
