#pragma once
#include "engine/maths/Vector.h"
#include "engine/scene/Component.h"
#include "game/grinding/UaAbResolver.h"

namespace Tambrel {

class IGameEventService;

// Brings a new toy in, holds it against the wheel while the finger is down, and takes it back when the finger lifts.
class GrindableMover : public Engine::Component {
public:
    static void Describe(Engine::Describer<GrindableMover>& type) { type.Base<Component>(); }

    Engine::Vector3 TransformGrinderCutPoint(float zOffset) const;  // of this level's grinder

protected:
    void OnWake() override;
    void OnUpdate() override;
    void OnDisable() override;

    virtual void OnCameIn() = 0;  // nobody has touched before it was there
    virtual void OnLeaving() {}   // back to where it waits

    bool HasReachedGrinder() const { return hasArrived; }
    static constexpr float MotionDuration = 0.2f;

    IGameEventService* events = nullptr;

private:
    void Move(bool toGrinder);

    bool isCutting = false;  // at the wheel or on the way there
    bool hasArrived = false;
};

// Moves a toy that the player tilts by hand. See StickRoller for the tilting.
class StickGrindableMover final : public GrindableMover {
public:
    static void Describe(Engine::Describer<StickGrindableMover>& type) { type.Base<GrindableMover>(); }

private:
    void OnStart() override;
    void OnCameIn() override;
};

// Moves a toy that tilts by itself: as long as it is held against the wheel its tip rises, so that the wheel eats into
// it further and further down. Letting go lays it back.
class AutoAttackAngle final : public GrindableMover {
public:
    static void Describe(Engine::Describer<AutoAttackAngle>& type) { type.Base<GrindableMover>(); }

private:
    void OnUpdate() override;
    void OnCameIn() override;
    void OnLeaving() override;

    UaAbResolver resolver;
    float attackAngle = 0;  // degrees since it has reached the wheel
};

// Spins the toy about its long axis, so that the wheel grinds it evenly.
class AutoRotation final : public Engine::Component {
public:
    static void Describe(Engine::Describer<AutoRotation>& type) { type.Base<Component>(); }

private:
    void OnPhysicsStep() override;

    UaAbResolver resolver;
};

}  // namespace Tambrel
