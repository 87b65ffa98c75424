#include "game/shooting/cannon/Cannon.h"

#include "services/assets/CopyOfTemplate.h"
#include "services/assets/Paths.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(CannonAnimation);

void CannonAnimation::CreateShotVfx(Transform* muzzle) { CopyOfTemplate(Paths::Vfx::CannonShot, muzzle); }

ENGINE_REGISTER(Cannon);

}  // namespace Tambrel
