#include "game/flow/grinding/UaAbResolver.h"

#include "game/services/ServicesHub.h"
#include "game/services/abtests/AbTestData.h"
#include "game/services/overrides/IUaService.h"

namespace Tambrel {

UaAbResolver::UaAbResolver() : uaService(ServicesHub::Instance().UaService()) {}

ControlMode UaAbResolver::ResolveControlMode() const {
    return uaService.Input().TryGetControlMode().value_or(AbTestData::Instance().controlMode);
}

float UaAbResolver::ResolveAutoRotateSpeedDegreesPerSecond() const {
    return AbTestData::Instance().autoRotateSpeedDegreesPerSecond * uaService.Input().GetAutoRotateSpeedMultiplier();
}

float UaAbResolver::ResolveAutoAttackAngleSpeedDegreesPerSecond() const {
    return AbTestData::Instance().autoAttackAngleSpeedDegreesPerSecond *
           uaService.Input().GetAutoAttackAngleSpeedMultiplier();
}

}  // namespace Tambrel
