#pragma once
#include "engine/core/Event.h"
#include "game/cameras/CameraMotionBase.h"

namespace Tambrel {

// Floats above a shot that flies in an arc, and looks down on the place where it came down.
class CameraMortar final : public CameraMotionBase {
public:
    static void Describe(Engine::Describer<CameraMortar>& type) { type.Base<CameraMotionBase>(); }

    void SetTarget(Engine::Transform& newTarget) override;

    // It doesn't follow the shot meanwhile.
    void Pause() { isPaused = true; }
    void Resume() { isPaused = false; }

    void LogOffsets() const;  // for designers: how its view of the shot has changed since the start

    static Engine::Event<>& Finished();  // one of them has come to rest

private:
    void OnStart() override;
    void OnUpdate() override;
    void OnFinish(const Engine::Transform& shot) override;
    void OnRested() override { Finished().Raise(); }

    Engine::Vector3 lastShotPosition{0};
    Engine::Vector3 startOffset{0};  // from the shot
    Engine::Quaternion startRotation{1, 0, 0, 0};
    bool isPaused = false;
};

}  // namespace Tambrel
