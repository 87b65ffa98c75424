#include "game/grinding/UaAbResolver.h"

#include "services/ServicesHub.h"
#include "services/abtests/AbTestData.h"
#include "services/overrides/IUaService.h"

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
