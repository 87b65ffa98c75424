/*
 * Holds what the platform services share: the folder names, the data sources and the saving on
 * pause. A derived class supplies GetScopeLocation.
 */
#pragma once
#include "engine/tasks/Task.h"
#include "host/lifecycle/IAppLifecycleHandler.h"
#include "host/storage/IStorageService.h"
#include "host/storage/StorageServiceConfig.h"

namespace Host {

// The storage service, but for the platform's folders.
class StorageServiceBase : public IStorageService, public IAppLifecycleHandler {
public:
    // These names become part of the stored path, so with a changed one earlier data is no longer
    // found.
    static constexpr const char* RoamingDirectory = "Roaming";
    static constexpr const char* LocalDirectory = "Local";
    static constexpr const char* CacheDirectory = "Cache";

    // The scope's folder below the root.
    static std::string GetScopeDefaultLocation(const std::string& rootPath, StorageScope scope);

    // Null until RunAsync has run; the service keeps the ownership.
    IDataSourceHub* DataSources() const override { return dataSources.get(); }
    IDataSourceFactory* DataSourceFactory() const override { return dataSourceFactory.get(); }
    virtual Engine::Task<> RunAsync(const StorageServiceConfig& config);

    void OnAppLaunch() override {}
    void OnAppResume() override {}
    void OnAppPause() override;
    void OnAppQuit() override {}  // a pause came first

private:
    // Shared with the configuration, which may be gone before the service is.
    std::shared_ptr<IDataSourceHub> dataSources;
    std::shared_ptr<IDataSourceFactory> dataSourceFactory;
};

}  // namespace Host
