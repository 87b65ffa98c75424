#pragma once
#include "host/app/IAppHostPlugin.h"
#include "host/storage/StorageServices.h"

namespace Host {

// Gives a host its IStorageService, in time for the application's own plugins. It is among the last to be paused, so
// what other handlers change then is still saved.
class StorageServicePlugin final : public IAppHostPlugin {
public:
    explicit StorageServicePlugin(StorageServiceConfig config) : Config(std::move(config)) {}

    AppHostLayer Layer() const override { return AppHostLayer::PostInternal; }
    void Setup(IAppHostBuilder&) override {}
    Engine::Task<> ConfigureAsync(IAppHost& host) override;
    Engine::Task<> RunAsync(IAppHost& host) override;

    StorageServiceConfig Config;
};

namespace StorageServicePluginExtension {

IAppHostBuilder& AddStorageService(IAppHostBuilder& builder);
// For a builder that has the plugin.
IAppHostBuilder& ConfigureStorageService(IAppHostBuilder& builder,
                                         const std::function<void(StorageServiceConfig&)>& action);

}  // namespace StorageServicePluginExtension

}  // namespace Host
