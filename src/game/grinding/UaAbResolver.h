#pragma once
#include "services/abtests/ControlMode.h"

namespace Tambrel {

class IUaService;

// How the toy is steered: as a developer wishes, or else by the player's A/B values. Ask again at each use.
class UaAbResolver {
public:
    UaAbResolver();

    ControlMode ResolveControlMode() const;
    float ResolveAutoRotateSpeedDegreesPerSecond() const;
    float ResolveAutoAttackAngleSpeedDegreesPerSecond() const;  // below 0: the tip rises

private:
    IUaService& uaService;
};

}  // namespace Tambrel
