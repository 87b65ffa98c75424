#include "game/lobby/items/LobbyDecorations.h"

#include "engine/maths/Random.h"
#include "engine/maths/Rotation.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(FloatingAnimation);

void FloatingAnimation::Restart() {
    constexpr float speed = 0.3f;
    const Vector3 direction = Normalise(Vector3(Random::Shared().InUnitCircle(), 0));
    const float distance = Random::Shared().Float(0.6f, 0.8f);
    const auto drift = [&](float by) {
        return Tweens::For(this).LocalMoveTo(direction * by, distance / speed).Relative().Eased(Ease::Linear);
    };
    Tweens::Sequence().Append(drift(distance)).Append(drift(-distance)).Then([this] { Restart(); }).Tagged(this);
}

}  // namespace Tambrel
