#pragma once
#include "device/network/NetworkStatus.h"
#include "engine/core/Event.h"

namespace Tambrel {

// Where the network's status comes from. All sources report to the setter of the one that was made last.
class Reachability {
public:
    using Setter = Engine::Delegate<NetworkStatus>;

    explicit Reachability(Setter networkStatusSetter);
    virtual ~Reachability() = default;

    virtual NetworkStatus GetNetworkStatus() const = 0;

    static void StopReporting();

protected:
    static void Report(NetworkStatus status);  // any thread
};

}  // namespace Tambrel
