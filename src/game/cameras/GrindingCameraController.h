#pragma once
#include "engine/scene/Transform.h"
#include "engine/tweens/Tween.h"
#include "services/events/CameraAnchorInfo.h"

namespace Tambrel {

class CameraShakesContainer;
class IGameEventService;
class LevelAnchors;

// Shows the first half of a level: stands at the wheel, comes closer while the toy is held against it and trembles
// while it is cut, then follows the toy to its show and to the cannon.
class GrindingCameraController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<GrindingCameraController>& type) { type.Base<Component>(); }

private:
    void OnWake() override;
    void OnEnable() override;
    void OnLateUpdate() override;
    void OnDisable() override;

    void FollowGrindable();
    void FollowToDemo(float seconds, Engine::Ease ease);
    void FollowToCannon(float seconds, Engine::Ease ease);

    static CameraAnchorInfo GetOnGrinderConfig(const Engine::Transform& anchor);  // with what developers wish
    void RefreshOnGrinderImmediately(const Engine::Transform& anchor);
    void RefreshOnGrinderAnimated(const Engine::Transform& anchor, float seconds);
    Engine::Sequence GoToCannon(float seconds, Engine::Ease ease);
    Engine::Sequence GoToCannonSide(float seconds, Engine::Ease ease);
    Engine::Sequence GoToAnchor(const Engine::Transform& anchor, float seconds, Engine::Ease ease);
    Engine::Sequence GoToAnchor(const Engine::Vector3& position, const Engine::Quaternion& rotation, float seconds,
                                Engine::EaseChoice ease);
    void StopTrembling();

    const LevelAnchors& GetAnchors() const;

    IGameEventService* events = nullptr;
    Engine::Ref<CameraShakesContainer> shakes;
    Engine::Subscription grindableMoved;  // until the toy is ground

    bool wasSliceMade = false;  // in this frame
    std::optional<int> shakeStartFrame;
};

}  // namespace Tambrel
