#include "ui/framework/popups/MessagePopups.h"

namespace Tambrel {

ENGINE_REGISTER(MessagePopup);

void MessagePopup::ContinueButton_OnClick() {
    continueClick.End();  // first: the callback may show the next message, whose button must work
    Hide();
}

ENGINE_REGISTER(NoInternetPopup);

void NoInternetPopup::RetryButton_OnClick() {
    retryClick.End();
    NoInternetPopupBase::RetryButton_OnClick();
}

}  // namespace Tambrel
