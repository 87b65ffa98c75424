#pragma once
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
    void SettingsButton_OnClick();

    Engine::Ref<Engine::Button> settingsButton;  // set in the template
};

}  // namespace Tambrel
