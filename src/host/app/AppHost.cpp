#include "host/app/AppHost.h"

#include "engine/core/Log.h"
#include "engine/core/Run.h"
#include "host/app/CommonAppHostBuilder.h"
#include "host/storage/StorageServicePlugin.h"

using namespace Engine;

namespace Host {

static PerRun<std::shared_ptr<IAppHost>> activeHost;

IAppHost* AppHost::Instance() { return activeHost->get(); }

void AppHost::AttachAppHost(std::shared_ptr<IAppHost> appHost) {
    if (appHost && Instance() && appHost.get() != Instance()) {
        throw InvalidOperation("Another application host is already active.");
    }
    *activeHost = std::move(appHost);
}

void AppHost::DetachAppHost(const IAppHost* appHost) {
    if (appHost == Instance()) activeHost->reset();
    else Log::Warning("Failed to detach application host because it is not attached.");
}

std::unique_ptr<IAppHostBuilder> AppHost::CreateDefault() {
    auto builder = std::make_unique<CommonAppHostBuilder>();
    StorageServicePluginExtension::AddStorageService(*builder);
    return builder;
}

}  // namespace Host
