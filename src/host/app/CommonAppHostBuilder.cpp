#include "host/app/CommonAppHostBuilder.h"

#include "framework/events/EventAggregator.h"
#include "framework/services/ServiceContainer.h"
#include "host/app/AppHostPluginsHub.h"
#include "host/app/CommonAppHost.h"
#include "host/lifecycle/AppLifecycleDispatcher.h"

using namespace Engine;
using Tambrel::IEventAggregator;
using Tambrel::IServiceContainer;

namespace Host {

namespace {

// A container offers itself under these types from the start, which is no use of it.
bool HasServicesOfOthers(IServiceContainer& container) {
    int own = 0;
    for (const Class* type : {&ClassOf<Tambrel::IServiceProvider>(), &ClassOf<IServiceContainer>(),
                              &ClassOf<Tambrel::IServiceScopeFactory>()}) {
        own += container.FindImplementation(*type).IsSet();
    }
    return container.Count() > own;
}

InvalidOperation AlreadyInUse(const std::string& part) {
    return InvalidOperation("Failed to change a " + part +
                            " implementation because current implementation is already in use. To avoid this issue "
                            "you should call Set" +
                            part + " on top before any other methods of IAppHostBuilder.");
}

}  // namespace

CommonAppHostBuilder::CommonAppHostBuilder() {
    parts.appLifecycleDispatcher = std::make_shared<AppLifecycleDispatcher>();
    parts.plugins = std::make_shared<AppHostPluginsHub>();
}

IServiceContainer& CommonAppHostBuilder::ServiceContainer() {
    if (!parts.serviceContainer) parts.serviceContainer = std::make_shared<Tambrel::ServiceContainer>();
    return *parts.serviceContainer;
}

CommonAppHostBuilder& CommonAppHostBuilder::SetServiceContainer(std::shared_ptr<IServiceContainer> container) {
    if (HasServicesOfOthers(ServiceContainer())) throw AlreadyInUse("ServiceContainer");
    parts.serviceContainer = std::move(container);
    return *this;
}

IEventAggregator& CommonAppHostBuilder::EventAggregator() {
    if (!parts.eventAggregator) parts.eventAggregator = std::make_shared<Tambrel::EventAggregator>();
    return *parts.eventAggregator;
}

CommonAppHostBuilder& CommonAppHostBuilder::SetEventAggregator(std::shared_ptr<IEventAggregator> aggregator) {
    if (EventAggregator().SubscribersCount() > 0) throw AlreadyInUse("EventAggregator");
    parts.eventAggregator = std::move(aggregator);
    return *this;
}

CommonAppHostBuilder& CommonAppHostBuilder::AddAppLifecycleHandler(std::shared_ptr<IAppLifecycleHandler> handler) {
    if (handler) AppLifecycleDispatcherExtensions::Add(*parts.appLifecycleDispatcher, std::move(handler));
    return *this;
}

CommonAppHostBuilder& CommonAppHostBuilder::AddPlugin(std::shared_ptr<IAppHostPlugin> plugin) {
    if (!plugin) return *this;
    parts.plugins->AddPlugin(plugin);
    plugin->Setup(*this);
    return *this;
}

IAppHostPlugin& CommonAppHostBuilder::GetPlugin(const std::type_info& type) { return parts.plugins->GetPlugin(type); }

std::shared_ptr<IAppHost> CommonAppHostBuilder::Build() {
    ServiceContainer();
    EventAggregator();
    built = std::make_shared<CommonAppHostAndroid>(parts);
    return built;
}

}  // namespace Host
