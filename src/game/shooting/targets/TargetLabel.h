#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class WorldLabel;
}

namespace Tambrel {

// Tells the player how far away the target is.
class TargetLabel final : public Engine::Component {
public:
    static void Describe(Engine::Describer<TargetLabel>& type);

    void SetText(const std::string& text);

private:
    Engine::Ref<Engine::WorldLabel> label;
};

}  // namespace Tambrel
