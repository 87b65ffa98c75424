/*
 * Builds the scope folders below a root, and keeps the data sources that RunAsync takes from the
 * configuration so that a pause can save them.
 */
#include "host/storage/StorageServiceBase.h"

#include "framework/utilities/PathUtils.h"
#include "host/data/IDataSourceHub.h"

using namespace Engine;

namespace Host {

std::string StorageServiceBase::GetScopeDefaultLocation(const std::string& rootPath, StorageScope scope) {
    using Tambrel::PathUtils::AppendPathComponent;
    switch (scope) {
        case StorageScope::Roaming: return AppendPathComponent(rootPath, RoamingDirectory);
        case StorageScope::Local: return AppendPathComponent(rootPath, LocalDirectory);
        case StorageScope::Cache: return AppendPathComponent(rootPath, CacheDirectory);
        // Undefined ends up here, as does a number outside the enumeration.
        default: throw NotImplemented("Unable to determine a root path for storage scope '$" + NameOf(scope) + "'");
    }
}

Task<> StorageServiceBase::RunAsync(const StorageServiceConfig& config) {
    dataSources = config.DataSources;
    dataSourceFactory = config.DataSourceFactory;
    return Task<>::From();
}

void StorageServiceBase::OnAppPause() {
    // A pause may come before RunAsync, when there is no hub and so nothing to save.
    if (dataSources) dataSources->SaveAll();
}

}  // namespace Host
