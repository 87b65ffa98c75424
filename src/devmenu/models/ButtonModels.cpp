#include "devmenu/models/ButtonModels.h"

#include "devmenu/views/ButtonViews.h"

using namespace Engine;

namespace DevMenu {

void ButtonModel::Describe(Describer<ButtonModel>& type) {
    type.Base<LabelledModel>();
    type.Property<std::string>("Button", &ButtonModel::Button, &ButtonModel::SetButton);
    type.Property<bool>("Interactable", &ButtonModel::Interactable, &ButtonModel::SetInteractable);
}
const Class& ButtonModel::GetClass() const { return ClassOf<ButtonModel>(); }

void ButtonModel::SetButton(std::string text) {
    button = std::move(text);
    if (auto* view = Bound<ButtonView>()) view->Show(*this);
}

void ButtonModel::SetInteractable(bool can) {
    interactable = can;
    if (auto* view = Bound<ButtonView>()) view->Show(*this);
}

void DoubleButtonModel::Describe(Describer<DoubleButtonModel>& type) {
    using Self = DoubleButtonModel;
    type.Base<WidgetModel>();
    type.Property<std::string>("MainButton", &Self::MainButton, &Self::SetMainButton);
    type.Property<std::string>("SecondaryButton", &Self::SecondaryButton, &Self::SetSecondaryButton);
}
const Class& DoubleButtonModel::GetClass() const { return ClassOf<DoubleButtonModel>(); }

void DoubleButtonModel::SetMainButton(std::string text) {
    mainButton = std::move(text);
    if (auto* view = Bound<DoubleButtonView>()) view->Show(*this);
}

void DoubleButtonModel::SetSecondaryButton(std::string text) {
    secondaryButton = std::move(text);
    if (auto* view = Bound<DoubleButtonView>()) view->Show(*this);
}

}  // namespace DevMenu
