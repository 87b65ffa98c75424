#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

// Moves in steps of equal length whatever the frame rate, and is shown once a frame.
class UpdateBehaviour : public Engine::Component {
public:
    static void Describe(Engine::Describer<UpdateBehaviour>& type) { type.Base<Component>(); }

    // Seconds since it started, in whole steps and in frames.
    float PhysicsTime() const { return physicsTime; }
    float RenderTime() const { return renderTime; }
    float PhysicsStepTime() const { return physicsStepTime; }
    bool IsStarted() const { return isStarted; }

protected:
    void Initialize(float stepSeconds);  // and starts from 0
    void SetStarted(bool started) { isStarted = started; }

    // The times above have moved on already. A step may destroy the component.
    virtual void UpdatePhysics(float stepTime) = 0;
    virtual void UpdateRender(float stepTime) = 0;

private:
    void OnUpdate() override;

    float physicsStepTime = 0;
    float physicsTime = 0, renderTime = 0;
    bool isStarted = false;
};

}  // namespace Tambrel
