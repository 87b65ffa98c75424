#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "engine/tweens/Ease.h"

#include <vector>

namespace Tambrel {

// Keeps the sun on the camera's side: turns it while the toy goes to the cannon, and sets it for the other places.
class LightRotator final : public Engine::Component {
public:
    static void Describe(Engine::Describer<LightRotator>& type) { type.Base<Component>(); }

private:
    void OnEnable() override;
    void OnDisable() override { subscriptions.clear(); }

    void Set(const Engine::Vector3& angles);
    void Turn(const Engine::Quaternion& rotation, float seconds, Engine::Ease ease);

    std::vector<Engine::Subscription> subscriptions;
};

}  // namespace Tambrel
