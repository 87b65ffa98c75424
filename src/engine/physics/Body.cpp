#include "engine/physics/Body.h"

#include "engine/core/Errors.h"
#include "engine/maths/Rotation.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Simulation.h"

namespace Engine {

void Body::Describe(Describer<Body>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(Body, mass, drag, angularDrag, isKinematic, usesGravity, isDebris, frozen);
}
ENGINE_REGISTER(Body);

void Body::OnEnable() {
    Simulation::Add(*this);
    Colliders::MarkBodiesChanged();
}

void Body::OnDisable() {
    Simulation::Remove(*this);
    Colliders::MarkBodiesChanged();
}

void Body::SetMass(float kilograms) {
    if (!(kilograms > 0)) throw ArgumentOutOfRange("kilograms");
    mass = kilograms;
}

void Body::FreezeAll() { frozen = ValuesOf<BodyAxis>(); }

Bounds Body::WorldBounds() const {
    Bounds bounds;
    for (const Colliders::Entry& entry : Colliders::Current()) {
        if (entry.body == this) bounds.Add(entry.bounds);
    }
    if (bounds.IsEmpty()) bounds.Add(Pose().Position());
    return bounds;
}

void Body::AddImpulse(const Vector3& impulse) {
    if (MovesFreely()) velocity += impulse / mass;
}

void Body::AddExplosion(float impulse, const Vector3& centre, float radius) {
    if (!MovesFreely()) return;
    const Bounds bounds = WorldBounds();
    const Vector3 middle = bounds.Centre();
    const Vector3 nearest = glm::clamp(centre, bounds.min, bounds.max);
    const float fading = radius > 0 ? 1 - glm::distance(centre, nearest) / radius : 1;
    if (fading <= 0) return;
    const Vector3 outwards = middle == centre ? Direction::Up : Normalise(middle - centre);
    AddImpulse(outwards * impulse * fading);

    // The push meets the near side, so it turns whatever isn't met in the middle, as if it were a ball of that size.
    const float radiusOfBall = glm::length(bounds.Size()) * 0.5f;
    if (radiusOfBall <= 0) return;
    const float inertia = 0.4f * mass * radiusOfBall * radiusOfBall;
    angularVelocity += glm::cross(nearest - middle, outwards) * impulse * fading / inertia;
}

}  // namespace Engine
