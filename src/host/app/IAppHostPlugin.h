#pragma once
#include "engine/tasks/Task.h"
#include "host/app/AppHostLayer.h"

namespace Host {

class IAppHost;
class IAppHostBuilder;

// A part of an application that its host starts. All plugins of a layer are configured before one of them runs, and
// all have run before the next layer is configured.
class IAppHostPlugin {
public:
    virtual ~IAppHostPlugin() = default;

    virtual AppHostLayer Layer() const = 0;
    virtual void Setup(IAppHostBuilder& builder) = 0;  // when it is added
    virtual Engine::Task<> ConfigureAsync(IAppHost& host) = 0;
    virtual Engine::Task<> RunAsync(IAppHost& host) = 0;
};

}  // namespace Host
