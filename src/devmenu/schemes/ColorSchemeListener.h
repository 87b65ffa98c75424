#pragma once
#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"

namespace DevMenu {

class ColorScheme;

// Gives the line, trail, sprite or graphic beside it the colours of one target of a scheme.
class ColorSchemeListener final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ColorSchemeListener>& type);

    std::string colorSchemeId, schemeTargetId;

    void ApplyColorScheme(const ColorScheme* scheme = nullptr);  // none: the authored one

private:
    void OnStart() override;

    Engine::Subscriptions changes;
};

}  // namespace DevMenu
