#pragma once
#include "device/network/Reachability.h"
#include "engine/core/Event.h"

#include <atomic>

namespace Tambrel {

// Whether the phone can reach the network, and how, as its plug-in has said last.
class ReachabilityHandler {
public:
    static ReachabilityHandler& Instance();  // the first time on the main thread

    ReachabilityHandler();  // takes the plug-in's reports away from an older one

    Tambrel::NetworkStatus NetworkStatus() const { return networkStatus; }

    // Raised on the plug-in's thread: handlers hand their work to the main thread themselves.
    Engine::Event<Tambrel::NetworkStatus> NetworkReachabilityStatusChanged;

private:
    void SetNetworkStatus(Tambrel::NetworkStatus status);

    std::atomic<Tambrel::NetworkStatus> networkStatus = Tambrel::NetworkStatus::NotReachable;
};

}  // namespace Tambrel
