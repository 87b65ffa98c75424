// Reports the machine's own links to the network, or what the robot or a test pretends.
#include "desktop/plugins/PluginHost.h"
#include "desktop/plugins/PluginThread.h"
#include "desktop/plugins/Plugins.h"
#include "engine/app/Application.h"
#include "engine/bridge/JavaMachine.h"

using namespace Engine;

namespace Desktop {

namespace {

// The engine counts as the plug-in does: none, carrier, local network.
int NetworkStatusNow() { return static_cast<int>(Application::Reachability()); }

// Only the plug-ins' thread touches it.
struct NetworkListener {
    JavaReference proxy;
    int reported = 0;

    void Check() {
        if (!proxy) return;
        const int status = NetworkStatusNow();
        if (std::exchange(reported, status) != status) proxy->Call("OnCallback", {status});
    }
};

}  // namespace

void InstallReachabilityPlugin() {
    const auto listener = std::make_shared<NetworkListener>();
    const auto check = [listener] { PluginThread::Post([listener] { listener->Check(); }); };
    PluginHost::Instance().SecondPassed.Add(check);
    Application::ReachabilityPretended().Add(check);

    JavaMembers plugin("com.xqlibset.XqNetworkReachability.XqNetworkReachability");
    plugin.Method("XqNetworkReachabilityInit", [listener](JavaReference proxy) {
        PluginThread::Post([listener, proxy, status = NetworkStatusNow()] { *listener = {proxy, status}; });
    });
    plugin.Method("XqNetworkReachabilityNetworkStatus", &NetworkStatusNow);
    JavaMachine::Define(std::move(plugin));
}

}  // namespace Desktop
