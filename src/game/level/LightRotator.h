#pragma once
#include "engine/scene/Component.h"
#include "engine/tweens/Ease.h"

namespace Tambrel {

// Keeps the sun on the camera's side: turns it while the toy goes to the cannon, and sets it for the other places.
class LightRotator final : public Engine::Component {
public:
    static void Describe(Engine::Describer<LightRotator>& type) { type.Base<Component>(); }

    static void Setup();  // on the game's light

private:
    void OnEnable() override;

    void Set(const Engine::Vector3& angles);
    void Turn(const Engine::Quaternion& rotation, float seconds, Engine::Ease ease);
};

}  // namespace Tambrel
