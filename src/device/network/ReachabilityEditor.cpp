#include "device/network/ReachabilityEditor.h"

#include "engine/tasks/Waiting.h"

namespace Tambrel {

void ReachabilityEditorHandler::Initialize(ReachabilityEditor& editor) {
    StopChecking();
    reachability = &editor;
    applicationNetworkReachability = Engine::Application::Reachability();
    checking = {};
    Check(checking.Signal());
}

Engine::Task<> ReachabilityEditorHandler::Check(Engine::CancellationSignal signal) {
    while (!signal.IsCancelled()) {  // as it is once this is gone
        SetApplicationNetworkReachability(Engine::Application::Reachability());
        co_await Engine::Delay(NetworkReachabilityCheckFrequency, signal);
    }
}

void ReachabilityEditorHandler::SetApplicationNetworkReachability(Engine::Reachability value) {
    if (std::exchange(applicationNetworkReachability, value) != value) reachability->InternetReachabilityChanged(value);
}

ReachabilityEditor::ReachabilityEditor(Setter networkStatusSetter) : Reachability(std::move(networkStatusSetter)) {
    handler.Initialize(*this);
}

NetworkStatus ReachabilityEditor::GetNetworkStatus() const {
    return NetworkStatusByType.At(Engine::Application::Reachability());
}

}  // namespace Tambrel
