#pragma once
#include "host/app/IAppHostBuilder.h"

namespace Host::AppHostBuilderExtension {

// A failed start is written to the log; the task doesn't fail.
Engine::Task<> BuildAndRunAsync(IAppHostBuilder& builder);
Engine::Task<> BuildAndRunAsync(IAppHostBuilder& builder, std::shared_ptr<IAppLifecycleHandler> handler);

// Is done after the task, however that ends, and logs its error.
Engine::Task<> ApplyEngineExceptionLogger(Engine::Task<> task);

}  // namespace Host::AppHostBuilderExtension
