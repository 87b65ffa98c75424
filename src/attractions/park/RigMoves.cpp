#include "attractions/park/RigMoves.h"

#include "engine/maths/Geometry.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Kit::RigMoves {

Sequence FlyTo(Transform& rig, const Vector3& position, const Quaternion& rotation, float seconds) {
    Tweens::Kill(rig);
    return Tweens::Sequence()
        .Append(Tweens::For(rig).MoveTo(position, seconds))
        .Join(Tweens::For(rig).RotateTo(rotation, seconds))
        .Tagged(rig);
}

Sequence BackAway(Transform& rig, const Transform& overview, float seconds) {
    const Ray back{rig.Position(), -overview.Forward()};
    const float distance = back.DistanceTo(Plane(Direction::Up, overview.Position())).value_or(0.0f);
    Tweens::Kill(rig);
    return Tweens::Sequence()
        .Append(Tweens::For(rig).BlendMoveBy(back.direction * distance, seconds))
        .Join(Tweens::For(rig).RotateTo(overview.Rotation(), seconds))
        .Tagged(rig);
}

}  // namespace Kit::RigMoves
