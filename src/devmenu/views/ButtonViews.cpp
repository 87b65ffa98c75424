#include "devmenu/views/ButtonViews.h"

using namespace Engine;

namespace DevMenu {

void ButtonView::Describe(Describer<ButtonView>& type) {
    type.Base<WidgetView>();
    ENGINE_FIELDS(ButtonView, buttonText, button);
}
ENGINE_REGISTER(ButtonView);

void ButtonView::Init(const std::shared_ptr<WidgetModel>& given) {
    auto* model = Accept<ButtonModel>(given);
    if (!model) return;
    Show(*model);
    controls.Add(button->Clicked, [model] { model->onClick(); });
}

void ButtonView::Show(const ButtonModel& model) {
    buttonText->SetText(model.Button());
    button->isInteractable = model.Interactable();
}

void DoubleButtonView::Describe(Describer<DoubleButtonView>& type) {
    type.Base<WidgetView>();
    ENGINE_FIELDS(DoubleButtonView, buttonText, button, secondaryButtonText, secondaryButton);
}
ENGINE_REGISTER(DoubleButtonView);

void DoubleButtonView::Init(const std::shared_ptr<WidgetModel>& given) {
    auto* model = Accept<DoubleButtonModel>(given);
    if (!model) return;
    Show(*model);
    controls.Add(button->Clicked, [model] { model->onMainButtonClick(); });
    controls.Add(secondaryButton->Clicked, [model] { model->onSecondaryButtonClick(); });
}

void DoubleButtonView::Show(const DoubleButtonModel& model) {
    buttonText->SetText(model.MainButton());
    secondaryButtonText->SetText(model.SecondaryButton());
}

}  // namespace DevMenu
