/*
 * Lets a crow visit a toy that the player has not touched yet. GrindableInited notes the part to
 * grind and starts listening for the first touch; once the toy has come in, a timer runs, and then
 * chance decides whether a crow comes and where. The first touch stops the timer and sends the
 * crow away. An active touchBegan therefore means that the toy is still waiting.
 */
#include "game/flow/supportcharacters/SupportCharactersController.h"

#include "engine/maths/Random.h"
#include "engine/maths/Rotation.h"
#include "engine/meshes/MeshCutter.h"
#include "engine/meshes/MeshHolder.h"
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tweens.h"
#include "game/flow/grinding/Grinder.h"
#include "game/flow/grinding/GrindingController.h"
#include "game/flow/levels/LevelController.h"
#include "game/flow/supportcharacters/Crow.h"
#include "game/services/ServicesHub.h"
#include "game/services/assets/CopyOfTemplate.h"
#include "game/services/assets/Paths.h"
#include "game/services/events/GameEvents.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

void SupportCharactersController::Describe(Describer<SupportCharactersController>& type) {
    type.Base<Component>();
    type.Field("flightToGrindable", &SupportCharactersController::flightToGrindable);
    type.Field("flightToGrinderTop", &SupportCharactersController::flightToGrinderTop);
    type.Field("flightToGrinderBottom", &SupportCharactersController::flightToGrinderBottom);
}
ENGINE_REGISTER(SupportCharactersController);

namespace {

std::optional<CrowPerch> PerchAt(const Ref<Transform>& anchor) {
    // No anchor means no perch, and AppearCharacter then creates no crow.
    if (!anchor) return std::nullopt;
    return CrowPerch{anchor->Position(), anchor->Rotation(), "Run"};
}

}  // namespace

void SupportCharactersController::OnEnable() {
    GrindEvents& events = ServicesHub::Instance().GameEventService().GrindEvents;
    subscriptions.Add(events.GrindableInited, {this, &SupportCharactersController::AwaitToy});
    // Which of these comes depends on how the player grinds.
    for (Event<>* cameIn : {&events.AutoAttackAngleInited, &events.StickGrindableMoverInited}) {
        subscriptions.Add(*cameIn, {this, &SupportCharactersController::AppearCharacterLater});
    }
}

void SupportCharactersController::OnDisable() {
    subscriptions.End();
    touchBegan.End();
    // The timer's callback uses this object and must not fire after it has been switched off.
    Tweens::Kill(this);
}

void SupportCharactersController::AwaitToy(const GrindableInitEventInfo& toy) {
    // Kept for PerchOnToy, which needs the mesh only if the crow is to sit on the toy.
    partToGrind = toy.Positive->Get<MeshHolder>();
    touchBegan = ServicesHub::Instance().GameEventService().GrindEvents.TouchBegan.Subscribe(
        {this, &SupportCharactersController::DisappearCharacter});
}

void SupportCharactersController::AppearCharacterLater() {
    // With the touch already past, nothing would be left to send the crow away again.
    if (!touchBegan.IsActive()) return;  // the player was quicker than the toy
    // A crow that came for an earlier toy, one never touched, goes at once without flying off.
    if (character) character->Owner().Destroy();
    character = nullptr;
    constexpr float seconds = 4;
    Tweens::DelayedCall(seconds, [this] { AppearCharacter(); }).Tagged(this);
}

void SupportCharactersController::AppearCharacter() {
    const SupportCharacterGrinderAnchors& grinder =
        GetAbove<LevelController>()->GrindingController().Grinder().SupportCharacterAnchors();
    // Only 0, 1 and 2 bring a crow. The perch is worked out now, after the wait, so it fits where
    // the toy and the grinder are at this moment.
    switch (Random::Shared().Int(0, 10)) {
        case 0: return AppearCharacter(flightToGrindable, PerchOnToy());
        case 1: return AppearCharacter(flightToGrinderTop, PerchAt(grinder.top));
        case 2: return AppearCharacter(flightToGrinderBottom, PerchAt(grinder.bottom));
        default: break;  // mostly none comes
    }
}

void SupportCharactersController::AppearCharacter(const CrowFlight& flight, const std::optional<CrowPerch>& perch) {
    if (!perch) return;
    // The crow starts below this controller. Crow remembers that parent and returns to it before
    // flying off, even if it sat on the toy.
    character = &CopyOfTemplate<Crow>(Paths::SupportingCharacters::CrowGrind, &Pose());
    character->Appear(flight, *perch);
}

void SupportCharactersController::DisappearCharacter() {
    // Ending the subscription makes this happen once for each toy, until AwaitToy listens again.
    touchBegan.End();
    Tweens::Kill(this);
    if (character) character->Disappear();
    // The crow destroys itself at the end of its way, so it is let go here and a later toy cannot
    // cut its flight short.
    character = nullptr;
}

// In the middle of what is to be ground away: the rest may lie outside of the picture. A toy that spins rolls under the
// crow's feet, so it must run, as high as the toy's widest part comes there.
std::optional<CrowPerch> SupportCharactersController::PerchOnToy() const {
    GrindableRoot* toy = GetAbove<LevelController>()->GrindingController().ActiveGrindable();
    // Any of these may be absent when the timer fires, and then no crow comes.
    if (!toy || !partToGrind || !partToGrind->GetMesh()) return std::nullopt;
    const Mesh& mesh = *partToGrind->GetMesh();
    const Vector3 middle(0, mesh.LocalBounds().Centre().y, 0);
    MeshCutter cutter;
    cutter.Cut(mesh, Plane(Direction::Up, middle));
    float radius = 0;
    // The farthest corner from the axis counts, not the nearest, so that a turning toy does not
    // push its widest side through the crow. Corners 2 and 3 units away give a height of 3 above
    // the middle.
    for (const CapPolygon& outline : cutter.positive.caps) {
        for (const Vector3& corner : outline) radius = std::max(radius, glm::distance(corner, middle));
    }
    const Transform& pose = partToGrind->Pose();
    const bool spins =
        toy->GrindingMode() == GrindingMode::AutoRotate || toy->GrindingMode() == GrindingMode::AutoRotateAndTilt;
    // The toy itself is the carrier, so the crow moves along with it.
    return CrowPerch{pose.PointToWorld(middle) + Direction::Up * radius, LookRotation(Direction::Right),
                     spins ? "Run" : "Idle", &toy->Pose()};
}

}  // namespace Tambrel
