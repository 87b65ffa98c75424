#include "game/level/modes/SlowMotionHelper.h"

#include "engine/tweens/Tweens.h"
#include "services/ServicesHub.h"
#include "services/time/ITimeService.h"

using namespace Engine;

namespace Tambrel {

SlowMotionHelper::SlowMotionHelper() : time(ServicesHub::Instance().TimeService()) {}

void SlowMotionHelper::Run(float setSeconds) {
    constexpr float slow = 0.3f, slowSeconds = 0.3f;
    const auto changeTo = [&](float scale) {
        return Tweens::To([this] { return time.TimeScale(); }, [this](float now) { SetTimeScale(now); }, scale,
                          setSeconds);
    };
    Tweens::Sequence().Append(changeTo(slow)).AppendInterval(slowSeconds).Append(changeTo(1)).Tagged(this);
}

void SlowMotionHelper::Clear() {
    if (!Tweens::IsTweening(this)) return;  // somebody else may have stopped the game
    Tweens::Kill(this);
    SetTimeScale(1);
}

void SlowMotionHelper::SetTimeScale(float scale) {
    time.SetTimeScale(scale);
    time.SetFixedDeltaTime(scale * 0.02f);  // slow motion gets as many physics steps as full speed, so it stays smooth
}

}  // namespace Tambrel
