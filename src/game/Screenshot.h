#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

// The keys S and C together save a picture of the screen beside the player's data.
class Screenshot final : public Engine::Component {
public:
    static void Describe(Engine::Describer<Screenshot>& type) { type.Base<Component>(); }

private:
    void OnUpdate() override;

    bool areKeysHeld = false;
};

}  // namespace Tambrel
