#include "game/meta/gallery/CannonAnimation.h"

#include "engine/animation/Animator.h"
#include "engine/scene/SceneObject.h"
#include "game/services/assets/CopyOfTemplate.h"
#include "game/services/assets/Paths.h"

using namespace Engine;

namespace Tambrel {

void CannonAnimation::Describe(Describer<CannonAnimation>& type) {
    type.Base<Component>();
    type.Field("animator", &CannonAnimation::animator);
    type.Field("shotVfxRoot", &CannonAnimation::shotVfxRoot);
    type.Field("powerVfxRoot", &CannonAnimation::powerVfxRoot);
    type.Method("ShotStart", &CannonAnimation::ShotStart);
    type.Method("ShotEnd", &CannonAnimation::ShotEnd);
}
ENGINE_REGISTER(CannonAnimation);

void CannonAnimation::OnWake() { powerVfxRoot->SetActive(false); }

void CannonAnimation::PlayShotAnimations(Delegate<> onShot) {
    shotCallback = std::move(onShot);
    animator->SetTrigger("Shot");
}

void CannonAnimation::ShotStart() { powerVfxRoot->SetActive(true); }

void CannonAnimation::ShotEnd() {
    powerVfxRoot->SetActive(false);
    CopyOfTemplate(Paths::Vfx::CannonShot, shotVfxRoot.Get());
    if (shotCallback) shotCallback();
}

}  // namespace Tambrel
