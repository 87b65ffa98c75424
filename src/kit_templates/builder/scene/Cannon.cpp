#include "kit_templates/builder/scene/Cannon.h"

#include "engine/resources/Template.h"
#include "engine/scene/TreeCopy.h"

using namespace Engine;

namespace Kit::Builder {

ENGINE_REGISTER(Cannon);

void CannonAnimation::Describe(Describer<CannonAnimation>& type) {
    type.Base<CannonAnimationBase>();
    ENGINE_FIELDS(CannonAnimation, shotVfx);
}
ENGINE_REGISTER(CannonAnimation);

void CannonAnimation::CreateShotVfx(Transform* muzzle) {
    if (shotVfx) Instantiate(shotVfx->Root(), muzzle);
}

}  // namespace Kit::Builder
