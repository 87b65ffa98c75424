#pragma once
#include "devmenu/views/ChoiceViews.h"

namespace DevMenu {

// The overlay's message box.
class Popup final : public Engine::Component {
public:
    static void Describe(Engine::Describer<Popup>& type);

    // When it is closed, the callback hears whether the tester wants to see no more of this message.
    void Show(const std::string& message, Engine::Delegate<bool> callback = {});
    void Hide();

private:
    void OnWake() override { closeButton->Clicked.Add({this, &Popup::Hide}); }

    // Set in the template
    Engine::Ref<Engine::Label> text;
    Engine::Ref<TumblerView> dontShowTumbler;
    Engine::Ref<Engine::Button> closeButton;

    std::shared_ptr<TumblerModel> tumblerModel;
    Engine::Delegate<bool> callback;
};

}  // namespace DevMenu
