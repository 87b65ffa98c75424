#pragma once
#include "engine/maths/Random.h"
#include "engine/tweens/Tweens.h"

namespace Tambrel {

// A number that changes jumps a little, each time a little differently.
inline Engine::Sequence CountBounce(Engine::Transform& label, const Engine::Vector3& restScale) {
    using namespace Engine;
    const float strength = Random::Shared().Float(0.4f, 1);
    const Vector3 largest = restScale + Vector3(0.28f, 0.14f, 0) * strength;
    label.SetLocalScale(restScale);
    return Tweens::Sequence()
        .Append(Tweens::For(label).ScaleTo(largest, 0.18f * strength).Eased(Ease::OutQuint))
        .Append(Tweens::For(label).ScaleTo(restScale, 0.09f * strength).Eased(Ease::InQuint));
}

}  // namespace Tambrel
