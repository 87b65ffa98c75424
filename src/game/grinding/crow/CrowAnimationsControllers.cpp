#include "game/grinding/crow/CrowAnimationsControllers.h"

#include "engine/animation/Animator.h"
#include "engine/maths/Rotation.h"
#include "engine/meshes/MeshHolder.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Need.h"
#include "engine/tweens/Tweens.h"
#include "game/grinding/GrindableRoot.h"
#include "game/grinding/controls/GrindableMover.h"

using namespace Engine;

namespace Tambrel {

void CrowAnimationInfo::Describe(Describer<CrowAnimationInfo>& type) {
    ENGINE_FIELDS(CrowAnimationInfo, start, startToLandTime, jumpToFlyTime, end, landToEndTime);
}

void CrowGrindAnimations::Describe(Describer<CrowGrindAnimations>& type) {
    ENGINE_FIELDS(CrowGrindAnimations, grindableAnimations, grinderTopAnimations, grinderBottomAnimations);
}

ENGINE_REGISTER(CrowGrindableAnimationsController);
ENGINE_REGISTER(CrowGrinderTopAnimationsController);
ENGINE_REGISTER(CrowGrinderBottomAnimationsController);

Sequence CrowAnimationsControllerBase::FlyTo(const Perch& perch, const ICrowAnimationInfo& way) {
    flight = &way;
    initialParent = Pose().Parent();
    Pose().SetPosition(way.Start().Position());
    return FlyTowards(perch.position, way.StartToLandTime()).AppendCallback([this, perch] {
        Pose().SetPositionAndRotation(perch.position, perch.rotation);
        if (perch.carrier) Pose().SetParent(perch.carrier.Get());
        Need<Animator>(*this).SetTrigger(perch.pastime);
    });
}

std::optional<Sequence> CrowAnimationsControllerBase::FlyToAnchor(const Ref<Transform>& anchor,
                                                                  const ICrowAnimationInfo& way) {
    if (!anchor) return std::nullopt;
    return FlyTo({anchor->Position(), anchor->Rotation(), "Run", nullptr}, way);
}

Sequence CrowAnimationsControllerBase::FlyAway() {
    Tweens::Kill(this);
    Pose().SetParent(initialParent.Get());
    return FlyTowards(flight->End().Position(), flight->LandToEndTime()).AppendCallback([this] { Owner().Destroy(); });
}

// Its beak stays level.
Sequence CrowAnimationsControllerBase::FlyTowards(const Vector3& point, float seconds) {
    Pose().LookAt({point.x, Pose().Position().y, point.z});
    Need<Animator>(*this).SetTrigger("Fly");
    return Tweens::Sequence().Append(Tweens::For(this).MoveTo(point, seconds).Eased(Ease::Linear)).Tagged(this);
}

// A toy that spins would whirl the crow around. That one rolls under its feet instead, and it must run.
std::optional<Sequence> CrowGrindableAnimationsController::FlyToGrindable() {
    const std::optional<Vector3> point = CalcLandPoint();
    if (!point) return std::nullopt;
    Engine::SceneObject& part = *Animations().GrindableLimitPart;
    const bool spins = part.GetAbove<AutoRotation>() != nullptr;
    Transform& carrier = spins ? NeedAbove<GrindableRoot>(part).Pose() : part.Pose();
    return FlyTo({*point, LookRotation(Direction::Right), spins ? "Run" : "Idle", &carrier},
                 Animations().grindableAnimations);
}

// On the part that is to be saved, near its foot.
std::optional<Vector3> CrowGrindableAnimationsController::CalcLandPoint() const {
    const Ref<Engine::SceneObject> part = Animations().GrindableNegativePart, limit = Animations().GrindableLimitPart;
    if (!part || !limit) return std::nullopt;
    constexpr float fromFoot = 0.3f, reach = 1;
    const Bounds& bounds = Need<MeshHolder>(*part).GetMesh()->LocalBounds();
    // From straight above the toy's axis, whichever side it has turned up.
    const Vector3 inside = part->Pose().PointToWorld({bounds.Centre().x, bounds.min.y + fromFoot, bounds.Centre().z});
    for (const CastHit& hit : Physics::CastRay(inside + Direction::Up * reach, Direction::Down, reach)) {
        if (&hit.collider->Owner() == limit.Get()) return hit.point;
    }
    return std::nullopt;
}

std::optional<Sequence> CrowGrinderTopAnimationsController::FlyToGrinderTop() {
    return FlyToAnchor(Animations().GrinderAnchors.top, Animations().grinderTopAnimations);
}

std::optional<Sequence> CrowGrinderBottomAnimationsController::FlyToGrinderBottom() {
    return FlyToAnchor(Animations().GrinderAnchors.bottom, Animations().grinderBottomAnimations);
}

}  // namespace Tambrel
