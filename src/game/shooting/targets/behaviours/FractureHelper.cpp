#include "game/shooting/targets/behaviours/FractureHelper.h"

#include "engine/drawing/Renderable.h"
#include "engine/maths/Random.h"
#include "engine/meshes/Fracture.h"
#include "engine/physics/Body.h"
#include "engine/scene/SceneObject.h"

using namespace Engine;

namespace Tambrel::FractureHelper {

void Crack(Fracture& fracture) { FractureLoop(fracture, FractureCrack); }

void Explode(Fracture& fracture, float force, float radius) {
    FractureLoop(fracture,
                 [=](int, const Vector3& centre, Body& body) { FractureExplode(body, force, centre, radius); });
}

void FractureLoop(Fracture& fracture, const std::function<void(int, const Vector3&, Body&)>& action) {
    const auto broken = fracture.Break();
    if (!broken) return;
    const Transform& root = broken->piecesRoot->Pose();
    const Vector3 centre = root.PointToWorld(broken->bounds.Centre());
    constexpr float clearOfTheLens = 7;
    for (int index = 0; const Transform* piece : root.Children()) {
        if (auto* renderer = piece->Get<Renderable>()) renderer->leastDistance = clearOfTheLens;
        if (auto* body = piece->Get<Body>()) action(index, centre, *body);
        ++index;
    }
}

void FractureCrack(int index, const Vector3&, Body& body) {
    if (index % 2 != 0) return;
    body.SetKinematic(true);
    body.Pose().Translate(Direction::Forward * Random::Shared().Float(0.1f, 0.2f));
}

void FractureExplode(Body& body, float force, const Vector3& centre, float radius) {
    body.SetKinematic(false);  // it may have cracked before
    body.AddExplosion(force, centre, radius);
}

}  // namespace Tambrel::FractureHelper
