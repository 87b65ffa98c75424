#pragma once
#include "kit/items/UiPopup.h"
#include "kit/popups/PopupMessageSettings.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace Kit {

// One message, and a button to go on.
//
//     ui.Show(UiPopupType::Message, std::make_shared<PopupMessageSettings>("The shop is closed."));
class UiPopupMessage : public UiPopup {
public:
    static void Describe(Engine::Describer<UiPopupMessage>& type);

    static constexpr const char* DefaultMessage = "Something went wrong!";

    // An error without IPopupMessageSettings.
    void Initialize(std::shared_ptr<IScreenSettings> settings,
                    std::shared_ptr<IScreenStateEvents> stateEvents) override;
    virtual void Hide();  // through its manager; then the settings' callback is called

protected:
    void OnEnable() override;
    void OnDisable() override;
    virtual void ContinueButton_OnClick() { Hide(); }

    Engine::Subscription continueClick;

private:
    // Set in the template
    Engine::Ref<Engine::Button> continueButton;
    Engine::Ref<Engine::Label> messageLabel;

    Engine::Delegate<> onHideCallback;
};

}  // namespace Kit
