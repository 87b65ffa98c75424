/*
 * Cracks, bursts and clears away a target through the children of its pieces' root. Explode works
 * on a whole target as well as on a cracked one, because it calls Break itself and frees the
 * pieces that Crack pinned.
 */
#include "game/meta/targets/behaviours/FractureHelper.h"

#include "engine/maths/Random.h"
#include "engine/meshes/Fracture.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Tambrel {

void FractureHelper::Crack(Fracture& fracture) {
    const auto broken = fracture.Break();
    if (!broken) return;
    for (bool stays = true; const Transform* piece : broken->piecesRoot->Pose().Children()) {
        // The flag flips with each piece: the first and third are pinned and nudged, the second
        // and fourth are left alone.
        if (stays) {
            piece->Get<Body>()->SetKinematic(true);
            piece->Owner().Pose().Translate(Direction::Forward * Random::Shared().Float(0.1f, 0.2f));
        }
        stays = !stays;
    }
}

void FractureHelper::Explode(Fracture& fracture, float force, float radius, const Vector3& velocity) {
    const auto broken = fracture.Break();
    if (!broken) return;
    const Transform& root = broken->piecesRoot->Pose();
    const Vector3 centre = root.PointToWorld(broken->bounds.Centre());
    for (const Transform* piece : root.Children()) {
        auto* body = piece->Get<Body>();
        body->SetKinematic(false);  // it may have cracked before
        // Sets the speed outright, so it comes before the explosion adds its push.
        body->SetVelocity(velocity);
        body->AddExplosion(force, centre, radius);
    }
}

void FractureHelper::SweepAway(Fracture& fracture, float afterSeconds) {
    Tweens::DelayedCall(afterSeconds, [pieces = Ref(fracture.PiecesRoot())] {
        constexpr float shrinkSeconds = 0.3f;
        // The pieces can be destroyed during the delay, and then nothing is left to shrink.
        if (!pieces) return;
        for (Transform* piece : pieces->Pose().Children()) {
            piece->Get<Collider>()->SetEnabled(false);  // a shape that changes costs time
            Tweens::For(piece).ScaleTo(0, shrinkSeconds);
        }
        // Waits as long as the tween runs, so the pieces go when they have reached size 0.
        pieces->DestroyAfter(shrinkSeconds);
    });
}

}  // namespace Tambrel
