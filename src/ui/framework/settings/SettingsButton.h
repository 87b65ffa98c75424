#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Engine {
class Button;
}

namespace Tambrel {

// Opens the settings.
class SettingsButton final : public Engine::Component {
public:
    static void Describe(Engine::Describer<SettingsButton>& type);

private:
    void OnEnable() override;
    void OnDisable() override { click.End(); }
    void SettingsButton_OnClick();

    Engine::Ref<Engine::Button> settingsButton;  // set in the template
    Engine::Subscription click;
};

}  // namespace Tambrel
