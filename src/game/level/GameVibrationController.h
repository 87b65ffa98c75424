#pragma once
#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"

namespace Tambrel {

// Lets the finger feel the moments of play. One in every level.
class GameVibrationController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<GameVibrationController>& type) { type.Base<Component>(); }

private:
    void OnEnable() override;
    void OnDisable() override { subscriptions.End(); }

    Engine::Subscriptions subscriptions;
};

}  // namespace Tambrel
