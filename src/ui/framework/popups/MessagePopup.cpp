#include "ui/framework/popups/MessagePopup.h"

namespace Tambrel {

ENGINE_REGISTER(MessagePopup);

void MessagePopup::ContinueButton_OnClick() {
    continueClick.End();  // first: the callback may show the next message, whose button must work
    Hide();
}

}  // namespace Tambrel
