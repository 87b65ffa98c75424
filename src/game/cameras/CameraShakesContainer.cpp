#include "game/cameras/CameraShakesContainer.h"

#include "services/ServicesHub.h"
#include "services/overrides/IUaService.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(CameraShakesContainer);

void CameraShakesContainer::OnWake() {
    uaService = &ServicesHub::Instance().UaService();
    CameraShakes::OnWake();
}

bool CameraShakesContainer::CanShake() const {
    return uaService->Camera().IsShakeEnabled() && CameraShakes::CanShake();
}

}  // namespace Tambrel
