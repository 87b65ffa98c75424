#pragma once
#include "host/app/CommonAppHost.h"

namespace Host {

// A host that needs nothing of its platform.
class CommonAppHostDummy final : public CommonAppHost {
public:
    using CommonAppHost::CommonAppHost;

private:
    Engine::Task<> RunAsyncImpl() override { return Engine::Task<>::From(); }
};

}  // namespace Host
