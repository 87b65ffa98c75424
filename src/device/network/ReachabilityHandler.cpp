#include "device/network/ReachabilityHandler.h"

#include "device/network/ReachabilityAndroid.h"
#include "engine/core/Run.h"

namespace Tambrel {

ReachabilityHandler& ReachabilityHandler::Instance() {
    static Engine::PerRun<ReachabilityHandler> instance;
    return *instance;
}

ReachabilityHandler::ReachabilityHandler() {
    try {
        networkStatus = ReachabilityAndroid({this, &ReachabilityHandler::SetNetworkStatus}).GetNetworkStatus();
    } catch (...) {
        Reachability::StopReporting();  // to a handler that never came to be
        throw;
    }
}

void ReachabilityHandler::SetNetworkStatus(Tambrel::NetworkStatus status) {
    if (networkStatus.exchange(status) != status) NetworkReachabilityStatusChanged.Raise(status);
}

}  // namespace Tambrel
