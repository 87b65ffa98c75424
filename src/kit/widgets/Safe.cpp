#include "kit/widgets/Safe.h"

#include "engine/animation/Animator.h"

using namespace Engine;

namespace Kit {

void Safe::Describe(Describer<Safe>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(Safe, chestAnimator);
}
ENGINE_REGISTER(Safe);

void Safe::Initialize() { chestAnimator->SetTrigger("Initialize"); }
void Safe::Open() { chestAnimator->SetTrigger("Open"); }

}  // namespace Kit
