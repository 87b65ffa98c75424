#include "kit/popups/NoInternetPopupBase.h"

#include "engine/canvas/Button.h"
#include "kit/IUiManager.h"

using namespace Engine;

namespace Kit {

void NoInternetPopupBase::Describe(Describer<NoInternetPopupBase>& type) {
    type.Base<UiPopup>();
    ENGINE_FIELDS(NoInternetPopupBase, retryButton);
}
ENGINE_REGISTER(NoInternetPopupBase);

void NoInternetPopupBase::OnEnable() {
    retryClick = retryButton->Clicked.Subscribe({this, &NoInternetPopupBase::RetryButton_OnClick});
}

void NoInternetPopupBase::OnDisable() {
    retryClick.End();
    UiPopup::OnDisable();
}

void NoInternetPopupBase::RetryButton_OnClick() {
    const Delegate<> callback = onHideCallback;  // it may set the next one
    callback();
    UiManager().PopupManager().Hide(*this);
}

}  // namespace Kit
