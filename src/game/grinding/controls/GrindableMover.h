#pragma once
#include "engine/maths/Vector.h"
#include "engine/scene/Component.h"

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

}  // namespace Tambrel
