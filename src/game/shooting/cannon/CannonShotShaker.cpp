#include "game/shooting/cannon/CannonShotShaker.h"

#include "engine/maths/Random.h"
#include "engine/maths/Rotation.h"
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tweens.h"
#include "services/data/DataHub.h"
#include "services/data/ShootingGalleryData.h"

using namespace Engine;

namespace Tambrel {

CannonShotShaker& CannonShotShaker::Create(Transform& carrier) {
    const std::vector<Transform*> carried = carrier.Children();
    SceneObject& root = SceneObject::Create(carrier.Name() + "_shake_root", &carrier);
    for (Transform* child : carried) child->SetParent(&root.Pose());
    return root.Add<CannonShotShaker>();
}

Tween CannonShotShaker::Shake() {
    Stop();
    const ShootingGalleryData& data = DataHub::ShootingGallery();
    const Vector3 axis = FromAxis(Direction::Forward, Random::Shared().Float(0, 180)) * Direction::Right;
    const auto swing = [this, axis](const Vector3& degrees) { Pose().SetLocalRotation(FromAxis(axis, degrees.x)); };
    return Tweens::Shake([] { return Vector3(0); }, swing, {data.shotShakeAttackAngleLimit, 0, 0},
                         data.shotShakeDuration, data.shotShakeVibrato, 0)
        .Tagged(this);
}

void CannonShotShaker::Stop() {
    Tweens::Kill(this);
    Pose().SetLocalRotation({1, 0, 0, 0});
}

}  // namespace Tambrel
