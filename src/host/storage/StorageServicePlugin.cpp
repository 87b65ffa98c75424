/*
 * Binds the Android storage service in ConfigureAsync, then in RunAsync fetches it, adds it to the
 * lifecycle dispatcher and hands it the configuration. The binding has to exist first, because
 * RunAsync requires the service.
 */
#include "host/storage/StorageServicePlugin.h"

#include "framework/services/IServiceContainer.h"
#include "host/app/IAppHostBuilder.h"
#include "host/lifecycle/IAppLifecycleDispatcher.h"
#include "host/storage/StorageServices.h"

using namespace Engine;

namespace Host {

Task<> StorageServicePlugin::ConfigureAsync(IAppHost& host) {
    host.ServiceContainer().AddSingletonService<StorageServiceAndroid, IStorageService>(
        Tambrel::ServiceBindingOptions::Exclusive);
    return Task<>::From();
}

Task<> StorageServicePlugin::RunAsync(IAppHost& host) {
    constexpr int32_t lifecycleOrder = -1000;
    Tambrel::IServiceContainer& container = host.ServiceContainer();
    // IStorageService has no RunAsync of this kind, hence the cast; it throws std::bad_cast for a
    // service that doesn't derive from StorageServiceBase.
    auto& storage = dynamic_cast<StorageServiceBase&>(container.GetRequiredService<IStorageService>());
    // Points at the lifecycle side but shares ownership of the service, which therefore lives as
    // long as this handler is held.
    const std::shared_ptr<IAppLifecycleHandler> handler(container.ShareService<IStorageService>(), &storage);
    AppLifecycleDispatcherExtensions::Add(host.AppLifecycleDispatcher(), handler, Layer(), lifecycleOrder);
    return storage.RunAsync(Config);
}

IAppHostBuilder& StorageServicePluginExtension::AddStorageService(IAppHostBuilder& builder) {
    return builder.AddPlugin(std::make_shared<StorageServicePlugin>(StorageServiceConfig()));
}

IAppHostBuilder& StorageServicePluginExtension::ConfigureStorageService(
    IAppHostBuilder& builder, const std::function<void(StorageServiceConfig&)>& action) {
    // Has to happen before RunAsync: a factory exchanged later doesn't reach the service.
    action(builder.GetPlugin<StorageServicePlugin>().Config);
    return builder;
}

}  // namespace Host
