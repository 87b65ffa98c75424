#pragma once
#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"

namespace Engine {
class Camera;
}

namespace Tambrel {

class DecorObject;
class FunFairCameraScrollController;
class FunFairController;
class FunFairFreeLookTarget;
class IGameEventService;

// Lets the player look around: a drag scrolls, a tap on something comes close, and the next touch goes back.
class FunFairFreeLookCameraController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<FunFairFreeLookCameraController>& type) { type.Base<Component>(); }

    static constexpr float MoveDuration = 0.5f;  // seconds of a zoom

    void ZoomIn(const Engine::Transform& lookAnchor);
    void ZoomOut();  // above what it was looking at, not to where it came from
    void DisableSelf();

    FunFairFreeLookTarget* RaycastLookTarget() const;
    Engine::Transform& GetStartLocationCameraAnchor() const;
    float GetWidthBasedViewportDeltaSqrMagnitude() const;  // how far the finger has come since it went down

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override { subscriptions.End(); }
    void OnDestroy() override;

    void SetFreeLookActive(bool isActive);
    void OnTouchBegan();
    void OnTouchEnded();
    void OnDecorOpened(DecorObject& decorObject);

    IGameEventService* gameEventService = nullptr;
    Engine::Ref<FunFairController> funFairController;
    Engine::Ref<Engine::Camera> gameCamera;
    Engine::Ref<Engine::Transform> cameraTransform;  // the rig
    Engine::Ref<FunFairCameraScrollController> scrollController;
    bool isZooming = false, isTouching = false;
    Engine::Vector2 startTouchViewportPosition{0};
    Engine::Subscriptions subscriptions, touches;
};

}  // namespace Tambrel
