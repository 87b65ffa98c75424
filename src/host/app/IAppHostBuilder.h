#pragma once
#include "host/app/IAppHost.h"
#include "host/app/IAppHostPlugin.h"

#include <typeinfo>

namespace Host {

class IAppLifecycleHandler;

// Collects what a host is to have.
class IAppHostBuilder {
public:
    virtual ~IAppHostBuilder() = default;

    virtual Tambrel::IServiceContainer& ServiceContainer() = 0;
    // An error once the present one has been given a service.
    virtual IAppHostBuilder& SetServiceContainer(std::shared_ptr<Tambrel::IServiceContainer> container) = 0;

    // Null is ignored. There can be one plugin of each class.
    virtual IAppHostBuilder& AddAppLifecycleHandler(std::shared_ptr<IAppLifecycleHandler> handler) = 0;
    virtual IAppHostBuilder& AddPlugin(std::shared_ptr<IAppHostPlugin> plugin) = 0;

    // The one of exactly this class; a KeyMissing when none was added.
    virtual IAppHostPlugin& GetPlugin(const std::type_info& type) = 0;
    template <class T>
    T& GetPlugin() {
        return dynamic_cast<T&>(GetPlugin(typeid(T)));
    }

    virtual std::shared_ptr<IAppHost> Build() = 0;
};

}  // namespace Host
