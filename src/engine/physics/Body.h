#pragma once
#include "engine/describe/Enumeration.h"
#include "engine/maths/Geometry.h"
#include "engine/scene/Component.h"

namespace Engine {

// A way in which a body may move; frozen ones it doesn't.
ENGINE_ENUM(BodyAxis, int, MoveX, MoveY, MoveZ, TurnX, TurnY, TurnZ)

// Lets an object fall, fly and bump, with all colliders on it and below it.
// A body that is kinematic or frozen in every way goes only where its transform is put, and still sets off triggers.
class Body final : public Component {
public:
    static void Describe(Describer<Body>& type);

    float Mass() const { return mass; }
    void SetMass(float kilograms);
    void SetKinematic(bool kinematic) { isKinematic = kinematic; }
    bool UsesGravity() const { return usesGravity; }
    void SetUsesGravity(bool uses) { usesGravity = uses; }
    // Debris passes through other debris, and bumps into everything else.
    bool IsDebris() const { return isDebris; }
    void SetDebris(bool debris) { isDebris = debris; }

    const std::vector<BodyAxis>& Frozen() const { return frozen; }  // in the world's axes
    void SetFrozen(std::vector<BodyAxis> axes) { frozen = std::move(axes); }
    void FreezeAll();

    const Vector3& Velocity() const { return velocity; }  // metres a second

    Bounds WorldBounds() const;  // of all its colliders

    // A push at the centre of mass, in kilograms times metres a second. Only a body that moves freely feels pushes.
    void AddImpulse(const Vector3& impulse);

    // A push away from the centre that fades to nothing at the radius. It also sets things spinning.
    void AddExplosion(float impulse, const Vector3& centre, float radius);

protected:
    void OnEnable() override;
    void OnDisable() override;

private:
    friend class Simulation;

    bool MovesFreely() const { return !isKinematic && frozen.size() < 6; }

    float mass = 1;
    float drag = 0, angularDrag = 0.05f;  // the share of the speed that is lost in a second
    bool isKinematic = false;
    bool usesGravity = true;
    bool isDebris = false;
    std::vector<BodyAxis> frozen;
    Vector3 velocity{0}, angularVelocity{0};  // metres and radians a second
};

}  // namespace Engine
