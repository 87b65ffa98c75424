#include "host/app/AppHostBuilderExtension.h"

#include "engine/core/Log.h"

#include <sstream>
#include <thread>

using namespace Engine;

namespace Host::AppHostBuilderExtension {

Task<> BuildAndRunAsync(IAppHostBuilder& builder) { return ApplyEngineExceptionLogger(builder.Build()->RunAsync()); }

Task<> BuildAndRunAsync(IAppHostBuilder& builder, std::shared_ptr<IAppLifecycleHandler> handler) {
    return BuildAndRunAsync(builder.AddAppLifecycleHandler(std::move(handler)));
}

Task<> ApplyEngineExceptionLogger(Task<> task) {
    const TaskSource<> logged;
    task.WhenOver([task, logged] {
        std::ostringstream line;
        line << "Thread Id = " << std::this_thread::get_id();
        Log::Info(line.str());
        if (const std::exception_ptr error = task.Error()) Log::Error(MessageOf(error));
        logged.TrySet();
    });
    return logged.Task();
}

}  // namespace Host::AppHostBuilderExtension
