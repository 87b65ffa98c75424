#include "game/cameras/CameraStayCannon.h"

#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(CameraStayCannon);

void CameraStayCannon::OnStart() {
    constexpr float seconds = 0.2f;
    Tweens::Sequence()
        .Append(Tweens::For(Pose()).BlendMoveBy({3.7f, 2.4f, 0}, seconds).Eased(Ease::Linear))
        .Join(Tweens::For(Pose()).BlendRotateBy({0, 10, 0}, seconds).Eased(Ease::Linear))
        .Tagged(Pose())
        .Late();
}

void CameraStayCannon::OnFinish(const Transform& shot) {
    ComeToRest(shot.Position() + Vector3(0, 3, 15),
               Tweens::For(Pose()).RotateTo(shot.Rotation(), restSeconds).Eased(Ease::Linear));
}

}  // namespace Tambrel
