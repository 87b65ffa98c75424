#include "game/shooting/cannon/CannonPower.h"

#include "engine/tweens/Tweens.h"
#include "services/abtests/AbTestData.h"

using namespace Engine;

namespace Tambrel {

void CannonPower::Restart() {
    Stop();
    power = 0;
    SetPowerTo(1);
}

void CannonPower::Stop() { Tweens::Kill(this); }

void CannonPower::SetPowerTo(float end) {
    const float seconds = Duration / AbTestData::Instance().cannonAngleArrowSpeedMultiplier;
    Tweens::For(this).To(&CannonPower::power, end, seconds).Then([this, end] { SetPowerTo(1 - end); });
}

}  // namespace Tambrel
