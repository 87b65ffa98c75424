#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

#include <vector>

namespace Tambrel {

// Lets the finger feel the moments of play. One in every level.
class GameVibrationController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<GameVibrationController>& type) { type.Base<Component>(); }

private:
    void OnEnable() override;
    void OnDisable() override { subscriptions.clear(); }

    std::vector<Engine::Subscription> subscriptions;
};

}  // namespace Tambrel
