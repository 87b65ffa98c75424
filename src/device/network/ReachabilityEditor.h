#pragma once
#include "device/network/Reachability.h"
#include "engine/app/Application.h"
#include "engine/core/Dictionary.h"
#include "engine/tasks/Cancellation.h"
#include "engine/tasks/Task.h"

namespace Tambrel {

class ReachabilityEditor;

// Looks at the engine's reachability again and again, and tells its source of changes. On the main thread.
class ReachabilityEditorHandler {
public:
    static constexpr float NetworkReachabilityCheckFrequency = 1;  // seconds from one look to the next

    ~ReachabilityEditorHandler() { StopChecking(); }

    void Initialize(ReachabilityEditor& editor);
    void StopChecking() { checking.Cancel(); }

private:
    Engine::Task<> Check(Engine::CancellationSignal signal);
    void SetApplicationNetworkReachability(Engine::Reachability value);

    Engine::Reachability applicationNetworkReachability = Engine::Reachability::None;
    Engine::CancellationSource checking;
    ReachabilityEditor* reachability = nullptr;
};

// A source for where there is no plug-in: it asks the engine.
class ReachabilityEditor final : public Reachability {
public:
    explicit ReachabilityEditor(Setter networkStatusSetter);

    NetworkStatus GetNetworkStatus() const override;
    void InternetReachabilityChanged(Engine::Reachability value) { Report(NetworkStatusByType.At(value)); }

    const Engine::Dictionary<Engine::Reachability, NetworkStatus> NetworkStatusByType = {
        {Engine::Reachability::None, NetworkStatus::NotReachable},
        {Engine::Reachability::Carrier, NetworkStatus::ReachableViaWwan},
        {Engine::Reachability::LocalNetwork, NetworkStatus::ReachableViaWiFi},
    };

private:
    ReachabilityEditorHandler handler;
};

}  // namespace Tambrel
