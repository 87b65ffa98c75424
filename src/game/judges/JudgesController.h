#pragma once
#include "engine/drawing/Camera.h"

namespace Tambrel {

// Lets the judges of a level show their scores. See JudgeEvents for who does what.
class JudgesController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<JudgesController>& type) { type.Base<Component>(); }

    void Clean();
    // Starts the show; `onFinish` is called when the player has had time to read the scores.
    void Initialize(Engine::Camera& camera, Engine::Delegate<> onFinish);

private:
    void OnWake() override;
    void OnEnable() override;

    void StartReaction();
    void WaitForEnd(Engine::Transform& camera);

    Engine::Delegate<> finished;
};

}  // namespace Tambrel
