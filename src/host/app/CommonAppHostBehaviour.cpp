#include "host/app/CommonAppHostBehaviour.h"

#include "host/app/CommonAppHost.h"

namespace Host {

void CommonAppHostBehaviour::OnPause(bool isPaused) {
    if (!appHost) return;
    if (isPaused) appHost->ProcessAppPause();
    else appHost->ProcessAppResume();
}

void CommonAppHostBehaviour::OnDestroy() {
    if (const auto quitting = std::exchange(appHost, nullptr)) quitting->ProcessAppQuit();
}

}  // namespace Host
