#pragma once
#include "engine/core/Event.h"
#include "engine/describe/Enumeration.h"

namespace Tambrel {

// The numbers are the plug-in's.
ENGINE_ENUM(NetworkStatus, int, NotReachable = 0, ReachableViaWwan = 1, ReachableViaWiFi = 2)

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
