#pragma once
#include "engine/maths/Colour.h"
#include "engine/scene/Component.h"

#include <memory>
#include <optional>

namespace Engine {
class Material;
}

namespace Tambrel {

namespace Ua {
class IColors;
}

// Gives the material of the renderer beside it the colour that a developer chose for walls. Everything else that shares
// the material changes with it.
class UaWallsColor final : public Engine::Component {
public:
    static void Describe(Engine::Describer<UaWallsColor>& type) { type.Base<Component>(); }

private:
    void OnEnable() override;
    void OnDisable() override;
    void Follow(Ua::IColors& wishes);
    void Restore();
    Engine::Colour OwnColour() const;  // of the material, whoever painted it

    std::shared_ptr<Engine::Material> painted;  // while it has another colour than its own
    std::optional<Engine::Colour> colorBackup;
};

}  // namespace Tambrel
