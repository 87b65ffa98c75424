#include "device/network/Reachability.h"

#include "engine/core/Run.h"

namespace Tambrel {

static Engine::PerRun<Engine::Event<NetworkStatus>> statusReported;  // with one handler at most

Reachability::Reachability(Setter networkStatusSetter) {
    StopReporting();
    statusReported->Add(std::move(networkStatusSetter));
}

void Reachability::StopReporting() { statusReported->Clear(); }
void Reachability::Report(NetworkStatus status) { statusReported->Raise(status); }

}  // namespace Tambrel
