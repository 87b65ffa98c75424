/*
 * Registers the cannon's animation component and creates the shot effect as a template copy under
 * the muzzle.
 */
#include "game/meta/gallery/CannonAnimation.h"

#include "game/services/assets/CopyOfTemplate.h"
#include "game/services/assets/Paths.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(CannonAnimation);

void CannonAnimation::CreateShotVfx(Transform* muzzle) { CopyOfTemplate(Paths::Vfx::CannonShot, muzzle); }

}  // namespace Tambrel
