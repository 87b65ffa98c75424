#include "device/network/Reachability.h"

#include "framework/singletons/PerRun.h"

namespace Tambrel {

static PerRun<Engine::Event<NetworkStatus>> statusReported;  // with one handler at most

Reachability::Reachability(Setter networkStatusSetter) {
    StopReporting();
    statusReported->Add(std::move(networkStatusSetter));
}

void Reachability::StopReporting() { statusReported->Clear(); }
void Reachability::Report(NetworkStatus status) { statusReported->Raise(status); }

}  // namespace Tambrel
