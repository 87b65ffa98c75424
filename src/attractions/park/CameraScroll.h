#pragma once
#include "attractions/park/DragWithInertia.h"
#include "attractions/park/ScrollZone.h"
#include "engine/core/Subscriptions.h"

namespace Engine {
class Camera;
}

namespace Kit {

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
