/*
 * Shows a message with a tumbler under it, and hands the tumbler's state to the caller's callback
 * on closing.
 */
#include "devmenu/Popup.h"

using namespace Engine;

namespace DevMenu {

void Popup::Describe(Describer<Popup>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(Popup, text, dontShowTumbler, closeButton);
}
ENGINE_REGISTER(Popup);

void Popup::Show(const std::string& message, Delegate<bool> whenClosed) {
    text->SetText(message);
    callback = std::move(whenClosed);
    if (!tumblerModel) {
        tumblerModel = std::make_shared<TumblerModel>();
        tumblerModel->SetLabel("Больше не показывать");
        dontShowTumbler->Bind(tumblerModel);
    }
    // Off for each message, so that the last answer doesn't carry over.
    tumblerModel->SetValue(false);
    Owner().SetActive(true);
}

void Popup::Hide() {
    // Hidden first: a Show from within the callback must stay visible.
    Owner().SetActive(false);
    // A copy: it may show the next message.
    if (const Delegate<bool> whenClosed = callback) whenClosed(tumblerModel->Value());
}

}  // namespace DevMenu
