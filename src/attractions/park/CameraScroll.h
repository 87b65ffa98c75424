#pragma once
#include "engine/core/Subscriptions.h"
#include "engine/maths/Vector.h"
#include "engine/scene/Component.h"

namespace Engine {
class Camera;
}

namespace Kit {

// The rectangle over which a finger may drag the camera, along the object's own x and z.
class ScrollZone : public Engine::Component {
public:
    static void Describe(Engine::Describer<ScrollZone>& type);

    const Engine::Vector2& Size() const { return size; }
    const Engine::Vector2& CenterOffset() const { return centerOffset; }

    Engine::Vector3 ClampInside(const Engine::Vector3& worldPosition) const;  // keeps its height

private:
    Engine::Vector2 size{0}, centerOffset{0};
};

// Follows a finger, and glides on when it is lifted. All in viewport units.
class DragWithInertia {
public:
    DragWithInertia() = default;
    // `inertia` is the share of the speed that is left after a second.
    DragWithInertia(float inertia, float stopSpeed) : inertia(inertia), stopSpeed(stopSpeed) {}

    // Once a frame; how far it has moved in it.
    Engine::Vector2 Step(bool isTouching, const Engine::Vector2& pointer, float seconds);

private:
    float inertia = 0, stopSpeed = 0;
    bool isUnderTouch = false;
    Engine::Vector2 previousViewportTouchPosition{0}, viewportVelocity{0};
};

// While it is switched on, the park follows the finger.
class CameraScroll : public Engine::Component {
public:
    static void Describe(Engine::Describer<CameraScroll>& type) { type.Base<Component>(); }

    void Initialize(ScrollZone& zone) { scrollZone = &zone; }

    Engine::Camera& GameCamera() const { return *gameCamera; }
    Engine::Transform& CameraTransform() const { return *cameraTransform; }  // the rig
    Engine::Vector2 GetTouchViewportPosition() const;
    virtual Engine::Vector3 GetDeltaMove(const Engine::Vector2& viewportDelta) const = 0;  // of the rig, in the world

    bool IsTouchingNow = false;  // kept up to date while it is switched off, too

protected:
    // When it wakes. Each time that it is switched on, it begins with that drag at rest.
    void Attach(Engine::Camera& camera, Engine::Transform& rig, const DragWithInertia& dragAtRest);
    void Follow(Engine::Event<>& touchBegan, Engine::Event<>& touchEnded);

private:
    void OnEnable() override { drag = restingDrag; }
    void OnUpdate() override;

    Engine::Ref<Engine::Camera> gameCamera;
    Engine::Ref<Engine::Transform> cameraTransform;
    Engine::Ref<ScrollZone> scrollZone;
    DragWithInertia restingDrag, drag;
    Engine::Subscriptions touches;
};

}  // namespace Kit
