/*
 * Cuts whatever the wheel touches, once per frame, and raises an event where the nearest fresh cut
 * lies. Events switch it: a created toy makes it appear and work, the end of grinding stops the
 * cutting, and loading the toy in the cannon hides it. The subscriptions made in OnWake are kept
 * while it is hidden, since one of them brings it back.
 */
#include "game/grinding/Grinder.h"

#include "engine/loop/Time.h"
#include "engine/meshes/MeshHolder.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "game/grinding/GrindableSlicer.h"
#include "services/ServicesHub.h"
#include "services/events/GameEvents.h"

#include <numeric>

using namespace Engine;

namespace Tambrel {

namespace {

// The middle of the face that a cut has laid open. There is none when it only parts two pieces that didn't touch.
std::optional<Vector3> CentreOfCut(const SliceResult& result) {
    if (result.negativeMeshes.empty() || result.negativeMeshes.front().caps.empty()) return std::nullopt;
    const SlicedMesh& part = result.negativeMeshes.front();
    const CapPolygon& face = part.caps.front();
    // The mean of the corners, taken in the part's own space and then moved to the world: a square
    // from (0, 0, 0) to (2, 2, 0) gives (1, 1, 0).
    const Vector3 sum = std::accumulate(face.begin(), face.end(), Vector3(0));
    return part.holder->Pose().PointToWorld(sum / static_cast<float>(face.size()));
}

}  // namespace

void SupportCharacterGrinderAnchors::Describe(Describer<SupportCharacterGrinderAnchors>& type) {
    ENGINE_FIELDS(SupportCharacterGrinderAnchors, top, bottom);
}

void Grinder::Describe(Describer<Grinder>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(Grinder, boxCastSize, cutPointRoot, supportCharacterAnchors);
}
ENGINE_REGISTER(Grinder);

void Grinder::OnWake() {
    events = &ServicesHub::Instance().GameEventService();
    grindableCreated = events->GrindEvents.GrindableCreated.Subscribe({this, &Grinder::Appear});
    grindFinished = events->GrindEvents.GrindFinished.Subscribe([this](const GrindFinishEventInfo&) { Stop(); });
}

void Grinder::Appear() {
    // If Hide were still waiting from the toy before, it could take the wheel away from the new
    // one.
    grindableLoaded.End();
    SetEnabled(true);
    Owner().SetActive(true);
}

void Grinder::Stop() {
    SetEnabled(false);
    // Subscribed only now, so the wheel stays in sight, without cutting, until the toy is loaded.
    grindableLoaded = events->GrindEvents.GrindableLoadedInCannon.Subscribe({this, &Grinder::Hide});
}

void Grinder::Hide() {
    grindableLoaded.End();
    Owner().SetActive(false);
}

Vector3 Grinder::TransformCutPoint(float zOffset) const {
    return cutPointRoot->Position() + cutPointRoot->Forward() * zOffset;
}

// Late in the frame, when the toy is where the player will see it.
void Grinder::OnLateUpdate() {
    const Plane surface(Pose().Forward(), Pose().Position());
    std::optional<Vector3> nearestCut;
    const auto distance = [&](const Vector3& point) { return glm::distance(point, cutPointRoot->Position()); };
    const Vector3 up = cutPointRoot->Up();
    // The box starts above the cut point by its own y size and sweeps down through it. Only the
    // first hitCount entries of hits belong to this cast.
    const size_t hitCount = Physics::CastBox(cutPointRoot->Position() + up * boxCastSize.y, boxCastSize, -up, hits);
    for (const CastHit& hit : std::span(hits).first(hitCount)) {
        auto* slicer = hit.collider ? hit.collider->GetAbove<GrindableSlicer>() : nullptr;
        if (!slicer) continue;
        // The frame number as id lets a part with several colliders hit be cut once in this frame
        // and again in the next. The callback writes to a local variable, so it must run before
        // this method ends.
        slicer->Slice(surface, Time::FrameCount(), [&](const SliceResult& result) {
            const std::optional<Vector3> cut = CentreOfCut(result);
            if (cut && (!nearestCut || distance(*cut) < distance(*nearestCut))) nearestCut = cut;
        });
    }
    // One event at most, however many parts were cut: with cuts 0.2 and 0.5 away from the cut
    // point, the one at 0.2 is told.
    if (nearestCut) events->GrindEvents.GrindSliceMade.Raise(*nearestCut);
}

}  // namespace Tambrel
