#pragma once
#include "engine/core/Event.h"
#include "engine/maths/Colour.h"
#include "engine/scene/Component.h"

#include <optional>

namespace Tambrel {

namespace Ua {
class IColors;
}

// Gives the graphic beside it the colour that a developer chose for the screens.
class UaGraphicColor final : public Engine::Component {
public:
    static void Describe(Engine::Describer<UaGraphicColor>& type) { type.Base<Component>(); }

private:
    void OnWake() override;
    void OnDestroy() override;
    void Follow(Ua::IColors& wishes);
    void Paint(const std::optional<Engine::Colour>& colour);  // none: its own

    std::optional<Engine::Colour> colorBackup;  // its own, while it has another
    Engine::Subscription updated;
};

}  // namespace Tambrel
