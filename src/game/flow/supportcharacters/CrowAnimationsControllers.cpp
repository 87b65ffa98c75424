/*
 * Brings crows to the toy and to the top and bottom of the grinder, and sends them off again. Each
 * controller works out its own perch, and the base class turns it into a sequence of flight and
 * landing that is handed to the caller. Without a place to land, Appear gives no sequence and the
 * crow is not moved. Disappear needs the flight and parent that FlyTo stores.
 */
#include "game/flow/supportcharacters/CrowAnimationsControllers.h"

#include <algorithm>
#include "engine/animation/Animator.h"
#include "engine/maths/Rotation.h"
#include "engine/meshes/MeshCutter.h"
#include "engine/meshes/MeshHolder.h"
#include "engine/tweens/Tweens.h"
#include "game/flow/grinding/GrindableRoot.h"
#include "game/flow/grinding/controls/AutoRotation.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(CrowGrindableAnimationsController);
ENGINE_REGISTER(CrowGrinderTopAnimationsController);
ENGINE_REGISTER(CrowGrinderBottomAnimationsController);

Sequence CrowAnimationsControllerBase::FlyTo(const Perch& perch, const CrowAnimationInfo& way) {
    flight = way;
    // Noted before the landing may attach the crow to a carrier, so that Disappear can put it
    // back.
    initialParent = Pose().Parent();
    Pose().SetPosition(flight.start->Position());
    return FlyTowards(perch.position, flight.startToLandTime).AppendCallback([this, perch] {
        Pose().SetPositionAndRotation(perch.position, perch.rotation);
        if (perch.carrier) Pose().SetParent(perch.carrier.Get());
        Get<Animator>()->SetTrigger(perch.pastime);
    });
}

std::optional<Sequence> CrowAnimationsControllerBase::FlyToAnchor(const Ref<Transform>& anchor,
                                                                  const CrowAnimationInfo& way) {
    // A grinder may lack this anchor. The null carrier below means that the crow keeps its parent
    // while it sits.
    if (!anchor) return std::nullopt;
    return FlyTo({anchor->Position(), anchor->Rotation(), "Run", nullptr}, way);
}

Sequence CrowAnimationsControllerBase::Disappear() {
    // This ends a flight that is still under way, landing included, before the new one starts
    // under the same tag.
    Tweens::Kill(this);
    Pose().SetParent(initialParent.Get());
    return FlyTowards(flight.end->Position(), flight.landToEndTime).AppendCallback([this] { Owner().Destroy(); });
}

// Its beak stays level.
Sequence CrowAnimationsControllerBase::FlyTowards(const Vector3& point, float seconds) {
    Pose().LookAt({point.x, Pose().Position().y, point.z});
    Get<Animator>()->SetTrigger("Fly");
    return Tweens::Sequence().Append(Tweens::For(this).MoveTo(point, seconds).Eased(Ease::Linear)).Tagged(this);
}

// A toy that spins rolls under the crow's feet, so it must run.
std::optional<Sequence> CrowGrindableAnimationsController::Appear() {
    const std::optional<Vector3> point = CalcLandPoint();
    if (!point) return std::nullopt;
    // The part is sure to exist here, because CalcLandPoint gives no point without it. It must
    // also lie below a GrindableRoot, which carries the crow after the landing.
    const Engine::SceneObject& part = *Animations().GrindablePositivePart;
    const bool spins = part.GetAbove<AutoRotation>() != nullptr;
    return FlyTo(
        {*point, LookRotation(Direction::Right), spins ? "Run" : "Idle", &part.GetAbove<GrindableRoot>()->Pose()},
        Animations().grindableAnimations);
}

// In the middle of what is to be ground away, since the rest may lie outside of the picture, and as high as the toy's
// widest side comes there.
std::optional<Vector3> CrowGrindableAnimationsController::CalcLandPoint() const {
    const Ref<Engine::SceneObject>& part = Animations().GrindablePositivePart;
    const Mesh* mesh = part ? part->Get<MeshHolder>()->GetMesh().get() : nullptr;
    if (!mesh) return std::nullopt;
    const Vector3 middle(0, mesh->LocalBounds().Centre().y, 0);
    // A level cut through the middle shows the toy's outline at that height. The corner farthest
    // from the axis gives the radius: corners 3 and 4 units away give 4. Without an outline it
    // stays 0 and the crow lands on the axis.
    MeshCutter cutter;
    cutter.Cut(*mesh, Plane(Direction::Up, middle));
    float radius = 0;
    for (const CapPolygon& outline : cutter.positive.caps) {
        for (const Vector3& corner : outline) radius = std::max(radius, glm::distance(corner, middle));
    }
    return part->Pose().PointToWorld(middle) + Direction::Up * radius;
}

std::optional<Sequence> CrowGrinderTopAnimationsController::Appear() {
    return FlyToAnchor(Animations().GrinderAnchors.top, Animations().grinderTopAnimations);
}

std::optional<Sequence> CrowGrinderBottomAnimationsController::Appear() {
    return FlyToAnchor(Animations().GrinderAnchors.bottom, Animations().grinderBottomAnimations);
}

}  // namespace Tambrel
