#pragma once
#include "engine/drawing/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tween.h"

namespace Tambrel {

class IUaService;

// Lets a camera shake about the place where others put it: they move the root, and only shakes move the camera in it.
class CameraShakesContainer final : public Engine::Component {
public:
    static void Describe(Engine::Describer<CameraShakesContainer>& type) { type.Base<Component>(); }

    Engine::Transform& ShakesRoot() const { return *shakesRoot; }

    // One at a time, in the root's space. Not while the endless shake runs, nor when a developer has switched them off.
    // See Tweens::Shake for vibrato, randomness and elasticity.
    void Shake(float seconds, const Engine::Vector3& strength, int vibrato, float randomness);
    void Punch(float seconds, const Engine::Vector3& punch, int vibrato, float elasticity);

    void BeginInfiniteShake(float seconds, const Engine::Vector3& strength, int vibrato, float randomness);
    void EndInfiniteShake();
    void StopAll();

private:
    void OnWake() override;
    bool CanShake() const;
    void PrepareShake();

    IUaService* uaService = nullptr;
    Engine::Ref<Engine::Transform> shakesRoot;
    Engine::Tween infiniteShake;
};

// The one of this camera, made when it is first asked for.
inline CameraShakesContainer& GetOrAddShakesContainer(Engine::Camera& camera) {
    auto* container = camera.Get<CameraShakesContainer>();
    return container ? *container : camera.Owner().Add<CameraShakesContainer>();
}

}  // namespace Tambrel
