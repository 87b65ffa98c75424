#include "ui/screens/map/ProgressMapItemIconBounce.h"

#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(ProgressMapItemIconBounce);

void ProgressMapItemIconBounce::OnWake() {
    constexpr float seconds = 2.0f / 3;
    Tweens::Sequence()
        .Append(Tweens::For(this).ScaleTo(1.2f, seconds).Eased(Ease::OutQuad))
        .Append(Tweens::For(this).ScaleTo(1, seconds).Eased(Ease::InQuad))
        .Endless()
        .Tagged(this);
}

}  // namespace Tambrel
