#pragma once
#include "engine/core/Event.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Component.h"

namespace Tambrel {

// Flies its object along an arc, nose first, and tells what it meets. The way doesn't depend on the frame rate: hits
// are looked for in steps of equal length.
class ProjectileBehaviour : public Engine::Component {
public:
    static void Describe(Engine::Describer<ProjectileBehaviour>& type) { type.Base<Component>(); }

    struct Flight {
        float velocity = 0;      // units a second, forward
        float gravity = 0;       // below 0 it falls
        float hitRadius = 0.5f;  // of the sphere that sweeps along its way
        float stepSeconds = 0.016f;
    };
    void Initialize(const Flight& newFlight);
    void Shoot();  // from where the object is, the way it looks

    float Velocity() const { return flight.velocity; }
    virtual Engine::Vector3 CalcPosition(float seconds) const;  // after the shot
    const Engine::Vector3& Position() const { return position; }

    // Nearest first. Raised in every step that meets something; whoever has enough destroys the projectile, at once if
    // need be.
    Engine::Event<ProjectileBehaviour&, std::span<const Engine::CastHit>> OnHitCollider;

protected:
    const Engine::Vector3& Start() const { return start; }
    virtual Engine::Quaternion RotationAt(float seconds) const;

private:
    void OnUpdate() override;
    void OnDestroy() override;
    void Step();

    Flight flight;
    bool isStarted = false;
    Engine::Vector3 start{0}, direction = Engine::Direction::Forward;
    Engine::Vector3 position{0};  // after the last step
    float stepTime = 0;           // flown in steps
    float frameTime = 0;          // flown in frames; the object is shown here
};

}  // namespace Tambrel
