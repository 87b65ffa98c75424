#pragma once
#include "host/app/CommonAppHost.h"
#include "host/app/IAppHostBuilder.h"

namespace Host {

// The host shares its parts with the builder, which may go once that runs.
class CommonAppHostBuilder final : public IAppHostBuilder {
public:
    CommonAppHostBuilder();

    Tambrel::IServiceContainer& ServiceContainer() override;
    CommonAppHostBuilder& SetServiceContainer(std::shared_ptr<Tambrel::IServiceContainer> container) override;
    Tambrel::IEventAggregator& EventAggregator();
    // An error once the present one has a subscriber.
    CommonAppHostBuilder& SetEventAggregator(std::shared_ptr<Tambrel::IEventAggregator> aggregator);

    CommonAppHostBuilder& AddAppLifecycleHandler(std::shared_ptr<IAppLifecycleHandler> handler) override;
    CommonAppHostBuilder& AddPlugin(std::shared_ptr<IAppHostPlugin> plugin) override;
    using IAppHostBuilder::GetPlugin;
    IAppHostPlugin& GetPlugin(const std::type_info& type) override;

    std::shared_ptr<IAppHost> Build() override;  // a CommonAppHostAndroid

private:
    CommonAppHost::Parts parts;       // container and aggregator are made when first asked for
    std::shared_ptr<IAppHost> built;  // the container names it, so it stays as long as that can be asked here
};

}  // namespace Host
