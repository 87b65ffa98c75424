#pragma once
#include "ui/kit/popups/UiPopupMessage.h"

namespace Tambrel {

// The game's popup "Message". Its button works once each time that it shows.
class MessagePopup final : public Kit::UiPopupMessage {
public:
    static void Describe(Engine::Describer<MessagePopup>& type) { type.Base<UiPopupMessage>(); }

private:
    void ContinueButton_OnClick() override;
};

}  // namespace Tambrel
