#pragma once
#include "engine/core/Subscriptions.h"
#include "ui/kit/park/DragWithInertia.h"
#include "ui/kit/park/ScrollZone.h"

namespace Engine {
class Camera;
}

namespace Tambrel {

class IGameEventService;
struct FunFairScrollData;

// On the fair's root: how far the camera may wander.
class FunFairScrollZone final : public Kit::ScrollZone {
public:
    static void Describe(Engine::Describer<FunFairScrollZone>& type) { type.Base<ScrollZone>(); }
};

// While it is switched on, the fair follows the finger.
class FunFairCameraScrollController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<FunFairCameraScrollController>& type) { type.Base<Component>(); }

    void Initialize(FunFairScrollZone& zone) { scrollZone = &zone; }

    Engine::Vector2 GetTouchViewportPosition() const;
    Engine::Vector3 GetDeltaMove(const Engine::Vector2& viewportDelta) const;  // of the rig, in the world

    bool IsTouchingNow = false;  // kept up to date while it is switched off, too

private:
    void OnWake() override;
    void OnEnable() override;
    void OnUpdate() override;

    Engine::Ref<Engine::Camera> gameCamera;
    Engine::Ref<Engine::Transform> cameraTransform;  // the rig
    const FunFairScrollData* scrollData = nullptr;
    Engine::Ref<FunFairScrollZone> scrollZone;
    Kit::DragWithInertia drag;
    Engine::Subscriptions touches;
};

}  // namespace Tambrel
