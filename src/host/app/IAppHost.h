#pragma once
#include "engine/tasks/Task.h"

namespace Tambrel {
class IEventAggregator;
class IServiceContainer;
}  // namespace Tambrel

namespace Host {

class IAppLifecycleDispatcher;
class IStorageService;

// Owns an application's services, starts its plugins layer by layer, and then tells its lifecycle handlers of launch,
// pause, resume and quit. For the main thread.
//
//     const auto builder = AppHost::CreateDefault();
//     builder->AddPlugin(std::make_shared<RadioPlugin>());
//     AppHostBuilderExtension::BuildAndRunAsync(*builder, std::make_shared<Game>());
class IAppHost {
public:
    virtual ~IAppHost() = default;

    virtual Tambrel::IServiceContainer& ServiceContainer() = 0;
    virtual Tambrel::IEventAggregator& EventAggregator() = 0;
    virtual IAppLifecycleDispatcher& AppLifecycleDispatcher() = 0;
    virtual IStorageService& StorageService() = 0;  // an error until the storage plugin has been configured

    // Over when the application is launched and running. A plugin's error ends the start there.
    virtual Engine::Task<> RunAsync() = 0;
};

}  // namespace Host
