#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

// Lets the finger feel the moments of play. One in every level.
class GameVibrationController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<GameVibrationController>& type) { type.Base<Component>(); }

private:
    void OnEnable() override;
};

}  // namespace Tambrel
