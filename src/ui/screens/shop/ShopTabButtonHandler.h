#pragma once
#include "engine/scene/Component.h"

#include <memory>

namespace Engine {
class Button;
class Image;
class Picture;
}  // namespace Engine

namespace Tambrel {

ENGINE_ENUM(ShopTabButtonState, int, Inactive = 0, Active = 1)

// The button of one of the shop's tabs.
class ShopTabButtonHandler final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ShopTabButtonHandler>& type);

    struct ShopTabButtonSettings {
        static void Describe(Engine::Describer<ShopTabButtonSettings>& type);

        std::shared_ptr<Engine::Picture> background, icon;
    };

    Engine::Button& Button() const { return *button; }
    ShopTabButtonState State() const { return state; }
    void SetState(ShopTabButtonState newState);
    void UpdateContent(bool isNewItemAvailable);

private:
    void OnWake() override { SetState(state); }

    // Set in the template
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Image> background, icon;
    Engine::Ref<Engine::SceneObject> newAvailableIcon;
    ShopTabButtonSettings activeStateSettings, inactiveStateSettings;

    ShopTabButtonState state = ShopTabButtonState::Inactive;
};

}  // namespace Tambrel
