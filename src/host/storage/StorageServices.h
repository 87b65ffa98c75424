#pragma once
#include "engine/bridge/Java.h"
#include "engine/storage/Files.h"
#include "engine/tasks/Task.h"
#include "host/lifecycle/IAppLifecycleDispatcher.h"
#include "host/storage/IStorageService.h"

#include <memory>

namespace Host {

class IDataSourceFactory;
class IDataSourceHub;

// What the storage service starts with: these very objects, so sources may be added before the host runs.
struct StorageServiceConfig {
    StorageServiceConfig();

    const std::shared_ptr<IDataSourceHub> DataSources;
    std::shared_ptr<IDataSourceFactory> DataSourceFactory;
};

// The storage service, but for the platform's folders.
class StorageServiceBase : public IStorageService, public IAppLifecycleHandler {
public:
    static constexpr const char* RoamingDirectory = "Roaming";
    static constexpr const char* LocalDirectory = "Local";
    static constexpr const char* CacheDirectory = "Cache";

    // The scope's folder below the root.
    static std::string GetScopeDefaultLocation(const std::string& rootPath, StorageScope scope);

    IDataSourceHub* DataSources() const override { return dataSources.get(); }
    IDataSourceFactory* DataSourceFactory() const override { return dataSourceFactory.get(); }
    virtual Engine::Task<> RunAsync(const StorageServiceConfig& config);

    void OnAppLaunch() override {}
    void OnAppResume() override {}
    void OnAppPause() override;
    void OnAppQuit() override {}  // a pause came first

private:
    std::shared_ptr<IDataSourceHub> dataSources;
    std::shared_ptr<IDataSourceFactory> dataSourceFactory;
};

// Uses the engine's folders, for platforms without a Java side.
class StorageServiceGeneric final : public StorageServiceBase {
public:
    std::string GetScopeLocation(StorageScope scope) override {
        if (scope == StorageScope::Cache) return Engine::Files::CacheFolder();
        return GetScopeDefaultLocation(Engine::Files::PersistentFolder(), scope);
    }
};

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
