#pragma once
#include "engine/scene/Component.h"

#include <memory>

namespace Host {

class CommonAppHost;

// Passes the engine's pause and resume on to a host. Its end, with the run's as a rule, is the host's quit.
class CommonAppHostBehaviour final : public Engine::Component {
public:
    static void Describe(Engine::Describer<CommonAppHostBehaviour>& type) { type.Base<Engine::Component>(); }

    std::shared_ptr<CommonAppHost> appHost;

private:
    void OnPause(bool isPaused) override;
    void OnDestroy() override;
};

}  // namespace Host
