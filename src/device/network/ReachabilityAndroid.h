#pragma once
#include "device/network/Reachability.h"

namespace Tambrel {

// Asks the plug-in, which goes on reporting when this is gone.
class ReachabilityAndroid final : public Reachability {
public:
    static constexpr const char* ClassName = "XqNetworkReachability";
    static constexpr const char* MethodInit = "XqNetworkReachabilityInit";
    static constexpr const char* MethodGetNetworkStatus = "XqNetworkReachabilityNetworkStatus";

    explicit ReachabilityAndroid(Setter networkStatusSetter);

    NetworkStatus GetNetworkStatus() const override;

private:
    static void NetworkReachabilityChanged(int networkStatus);
};

}  // namespace Tambrel
