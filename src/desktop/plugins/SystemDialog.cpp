#include "desktop/plugins/SystemDialog.h"

#include "desktop/plugins/SystemLayer.h"
#include "engine/canvas/Button.h"
#include "engine/scene/Need.h"
#include "engine/scene/Scene.h"
#include "engine/text/Label.h"

using namespace Engine;

namespace Desktop {

void SystemDialog::Describe(Describer<SystemDialog>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(SystemDialog, title, message, outside, plainButton, strongButton);
}
ENGINE_REGISTER(SystemDialog);

void SystemDialog::Show(Content content) {
    SystemDialog& dialog = ShowOverGame<SystemDialog>("Prefabs/Desktop/SystemDialog");
    dialog.content = std::move(content);
    dialog.Fill();
}

SystemDialog* SystemDialog::Topmost() {
    SystemDialog* last = nullptr;
    for (const SceneObject* root : Scene::Roots()) {
        if (SystemDialog* dialog = root->Get<SystemDialog>(); dialog && root->IsActive()) last = dialog;
    }
    return last;
}

Button* SystemDialog::ButtonFor(const std::string& label) const {
    for (size_t i = 0; i < buttons.size(); ++i) {
        if (content.choices[i].label == label) return buttons[i].Get();
    }
    return nullptr;
}

void SystemDialog::Fill() {
    title->SetText(content.title);
    message->SetText(content.message);
    if (content.isCancelable) clicks.Add(outside->Clicked, {this, &SystemDialog::Close});
    for (const Choice& choice : content.choices) {
        const SceneObject& model = (choice.standsOut ? strongButton : plainButton)->Owner();
        SceneObject& copy = Instantiate(model, model.Pose().Parent());
        copy.SetActive(true);
        NeedBelow<Label>(copy).SetText(choice.label);
        buttons.push_back(copy.Get<Button>());
        clicks.Add(buttons.back()->Clicked, [this, choose = choice.choose] {
            Close();
            choose();
        });
    }
}

void SystemDialog::Close() {
    clicks.End();
    Owner().SetActive(false);
    Owner().Destroy();
}

}  // namespace Desktop
