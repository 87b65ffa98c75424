#include "ui/screens/result/ResultScreenHighlightAnimation.h"

#include "engine/maths/Random.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(ResultScreenHighlightAnimation);

void ResultScreenHighlightAnimation::OnWake() {
    const float seconds = Random::Shared().Float(0.5f, 0.75f);
    Tweens::For(this).ScaleTo(1.2f, seconds).Eased(Ease::Linear).Endless(TweenLoops::Yoyo);

    const float way = Random::Shared().Unit() > 0.5f ? 360.0f : -360.0f;
    const float degreesASecond = Random::Shared().Float(20, 30);
    Tweens::For(this).RotateBy(Direction::Forward, way, 360 / degreesASecond).Eased(Ease::Linear).Endless();
}

}  // namespace Tambrel
