#include "device/network/ReachabilityAndroid.h"

#include "device/bridge/XqAndroidJavaCallback.h"
#include "device/bridge/XqAndroidJavaSingletone.h"

namespace Tambrel {

using ReachabilityClass = XqAndroidJavaSingletone<ReachabilityAndroid>;

ReachabilityAndroid::ReachabilityAndroid(Setter networkStatusSetter) : Reachability(std::move(networkStatusSetter)) {
    ReachabilityClass::RegisterClassName(ClassName);
    ReachabilityClass::CallStatic(MethodInit, {XqAndroidJavaCallback::ProxyCallback(&NetworkReachabilityChanged)});
}

NetworkStatus ReachabilityAndroid::GetNetworkStatus() const {
    return static_cast<NetworkStatus>(ReachabilityClass::CallStatic<int>(MethodGetNetworkStatus));
}

void ReachabilityAndroid::NetworkReachabilityChanged(int networkStatus) {
    Report(static_cast<NetworkStatus>(networkStatus));
}

}  // namespace Tambrel
