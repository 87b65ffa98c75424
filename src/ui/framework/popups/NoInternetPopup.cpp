#include "ui/framework/popups/NoInternetPopup.h"

namespace Tambrel {

ENGINE_REGISTER(NoInternetPopup);

void NoInternetPopup::RetryButton_OnClick() {
    retryClick.End();
    NoInternetPopupBase::RetryButton_OnClick();
}

}  // namespace Tambrel
