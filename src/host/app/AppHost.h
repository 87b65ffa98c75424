#pragma once
#include "host/app/IAppHostBuilder.h"

namespace Host {

// The one active host: from the start of its run until it has processed the quit, and no longer than the engine runs.
class AppHost {
public:
    static IAppHost* Instance();

    // An error while another one is active. Null leaves none active.
    static void AttachAppHost(std::shared_ptr<IAppHost> appHost);
    static void DetachAppHost(const IAppHost* appHost);  // only a warning when it isn't the active one

    // A builder that has the storage plugin already.
    static std::unique_ptr<IAppHostBuilder> CreateDefault();
};

}  // namespace Host
