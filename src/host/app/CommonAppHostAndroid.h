#pragma once
#include "engine/bridge/Java.h"
#include "host/app/CommonAppHost.h"

namespace Host {

// A host that starts its Java side before its plugins.
class CommonAppHostAndroid final : public CommonAppHost {
public:
    using CommonAppHost::CommonAppHost;

private:
    Engine::Task<> RunAsyncImpl() override {
        appHostClass.emplace("org.vesk.foundation.apphost.AppHost").CallStatic("run");
        return Engine::Task<>::From();
    }

    std::optional<Engine::JavaClass> appHostClass;
};

}  // namespace Host
