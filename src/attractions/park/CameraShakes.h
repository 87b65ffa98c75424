#pragma once
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tween.h"

namespace Kit {

// Lets a camera shake about the place where others put it: they move the root, and only shakes move the camera in it.
class CameraShakes : public Engine::Component {
public:
    static void Describe(Engine::Describer<CameraShakes>& type) { type.Base<Component>(); }

    Engine::Transform& ShakesRoot() const { return *shakesRoot; }

    // One at a time, in the root's space; not while the endless shake runs.
    // See Tweens::Shake for vibrato, randomness and elasticity.
    void Shake(float seconds, const Engine::Vector3& strength, int vibrato, float randomness);
    void Punch(float seconds, const Engine::Vector3& punch, int vibrato, float elasticity);

    void BeginInfiniteShake(float seconds, const Engine::Vector3& strength, int vibrato, float randomness);
    void EndInfiniteShake();
    void StopAll();

protected:
    void OnWake() override;  // puts the root above the camera
    virtual bool CanShake() const { return !infiniteShake.IsAlive(); }
    virtual Engine::Tween Timed(Engine::Tween shake) const = 0;  // says by which clock a shake runs

private:
    void PrepareShake();

    Engine::Ref<Engine::Transform> shakesRoot;
    Engine::Tween infiniteShake;
};

}  // namespace Kit
