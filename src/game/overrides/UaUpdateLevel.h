#pragma once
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
    void Restart(Ua::ILevels&);
};

}  // namespace Tambrel
