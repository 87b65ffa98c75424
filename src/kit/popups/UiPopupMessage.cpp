#include "kit/popups/UiPopupMessage.h"

#include "engine/canvas/Button.h"
#include "engine/text/Label.h"
#include "kit/IUiManager.h"

using namespace Engine;

namespace Kit {

void UiPopupMessage::Describe(Describer<UiPopupMessage>& type) {
    type.Base<UiPopup>();
    ENGINE_FIELDS(UiPopupMessage, continueButton, messageLabel);
}
ENGINE_REGISTER(UiPopupMessage);

void UiPopupMessage::Initialize(std::shared_ptr<IScreenSettings> settings,
                                std::shared_ptr<IScreenStateEvents> stateEvents) {
    UiPopup::Initialize(settings, std::move(stateEvents));
    if (!settings) throw ArgumentMissing("settings");
    const auto* message = dynamic_cast<const IPopupMessageSettings*>(settings.get());
    if (!message) throw InvalidCast("A message popup needs IPopupMessageSettings.");
    onHideCallback = message->HideCallback();
    messageLabel->SetText(message->Message().value_or(DefaultMessage));
}

void UiPopupMessage::Hide() {
    const Delegate<> callback = onHideCallback;  // the next message may come before it has returned
    UiManager().PopupManager().Hide(*this);
    callback();
}

void UiPopupMessage::OnEnable() {
    continueClick = continueButton->Clicked.Subscribe({this, &UiPopupMessage::ContinueButton_OnClick});
}

void UiPopupMessage::OnDisable() {
    UiPopup::OnDisable();
    continueClick.End();
}

}  // namespace Kit
