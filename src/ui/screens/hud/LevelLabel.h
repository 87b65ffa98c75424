#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

// Writes the player's level on its label.
class LevelLabel final : public Engine::Component {
public:
    static void Describe(Engine::Describer<LevelLabel>& type);

private:
    void OnWake() override;

    std::string text = "Level {0}";
};

}  // namespace Tambrel
