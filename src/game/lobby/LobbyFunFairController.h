#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class Animator;
}

namespace Tambrel {

class IGameEventService;

// The root of the fair that the camera flies over on its way into the lobby. A touch asks to skip the flight.
class LobbyFunFairController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<LobbyFunFairController>& type);

    void RunCameraFly();

private:
    void OnWake() override;
    void OnUpdate() override;

    Engine::Ref<Engine::Transform> cameraTransform;  // set in the template: what the flight moves

    IGameEventService* gameEventService = nullptr;
    Engine::Ref<Engine::Animator> cameraAnimator;
};

// Beside the flight's animator: tells the game what its clip calls.
class FunFairCameraAnimator final : public Engine::Component {
public:
    static void Describe(Engine::Describer<FunFairCameraAnimator>& type);

    void Animator_OnFinishBegan();  // the rest of the clip is the time for the fade
    void Animator_OnFinished();

private:
    void OnWake() override;

    IGameEventService* gameEventService = nullptr;
    Engine::Ref<Engine::Animator> cameraAnimator;
};

}  // namespace Tambrel
