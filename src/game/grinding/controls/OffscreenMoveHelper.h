#pragma once
#include "engine/tweens/Tweens.h"

namespace Tambrel::OffscreenMoveHelper {

// Puts the target out of sight at once, and from there lets it slide to its place.
inline Engine::Sequence MoveFromOffscreen(Engine::Transform& target, const Engine::Vector3& endPosition,
                                          const Engine::Vector3& motionDirection) {
    constexpr float way = 5, seconds = 0.2f;
    target.SetPosition(endPosition - motionDirection * way);
    return Engine::Tweens::Sequence().Append(Engine::Tweens::For(target).MoveTo(endPosition, seconds));
}

}  // namespace Tambrel::OffscreenMoveHelper
