#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Tambrel {

namespace Ua {
class ILevels;
}

// Builds the level anew when a developer chooses another one, or another toy.
class UaUpdateLevel final : public Engine::Component {
public:
    static void Describe(Engine::Describer<UaUpdateLevel>& type) { type.Base<Component>(); }

private:
    void OnEnable() override;
    void OnDisable() override { updated.End(); }
    void Restart(Ua::ILevels&);

    Engine::Subscription updated;
};

}  // namespace Tambrel
