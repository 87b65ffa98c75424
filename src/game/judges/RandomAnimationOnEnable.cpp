#include "game/judges/RandomAnimationOnEnable.h"

#include "engine/animation/Animator.h"
#include "engine/maths/Random.h"
#include "engine/scene/SceneObject.h"

using namespace Engine;

namespace Tambrel {

void RandomAnimationOnEnable::Describe(Describer<RandomAnimationOnEnable>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(RandomAnimationOnEnable, statesCount);
}
ENGINE_REGISTER(RandomAnimationOnEnable);

void RandomAnimationOnEnable::OnEnable() {
    if (auto* animator = Get<Animator>()) animator->SetInteger("Index", Random::Shared().Int(0, statesCount));
}

}  // namespace Tambrel
