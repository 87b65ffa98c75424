#include "attractions/park/HotAirBalloon.h"

#include "engine/maths/Random.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Kit {

ENGINE_REGISTER(HotAirBalloon);

void HotAirBalloon::Drift() {
    Random& random = Random::Shared();
    Tweens::Sequence()
        .Append(GetMoveTweener(random.Float(0, 3)))
        .Append(GetIdle())
        .Append(GetMoveTweener(random.Float(-3, 0)))
        .Append(GetIdle())
        .Tagged(this)
        .Then([this] { Drift(); });
}

Tween HotAirBalloon::GetMoveTweener(float range) {
    return Tweens::For(this).LocalMoveTo(Axis::Y, positionY + range, Random::Shared().Float(3, 5)).Eased(Ease::Linear);
}

Tween HotAirBalloon::GetIdle() {
    const float seconds = Random::Shared().Float(0, 5);
    return Tweens::For(this).ShakePosition({0, 0.1f, 0}, seconds, Random::Shared().Int(1, 3), 0);
}

}  // namespace Kit
