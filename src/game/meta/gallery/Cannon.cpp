#include "game/meta/gallery/Cannon.h"

#include "game/meta/gallery/CannonAnimation.h"

using namespace Engine;

namespace Tambrel {

void Cannon::Describe(Describer<Cannon>& type) {
    type.Base<Component>();
    type.Field("grindableOnShotRoot", &Cannon::grindableOnShotRoot);
    type.Field("rotateYawRoot", &Cannon::rotateYawRoot);
    type.Field("rotatePitchRoot", &Cannon::rotatePitchRoot);
    type.Field("animation", &Cannon::animation);
    type.Field("physicsRoot", &Cannon::physicsRoot);
}
ENGINE_REGISTER(Cannon);

}  // namespace Tambrel
