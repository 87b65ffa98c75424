#pragma once
#include "devmenu/models/WidgetModel.h"

namespace DevMenu {

class ButtonModel : public LabelledModel {
public:
    static void Describe(Engine::Describer<ButtonModel>& type);
    const Engine::Class& GetClass() const override;
    ButtonModel() : LabelledModel(Saved::No) {}

    Engine::Delegate<> onClick;

    const std::string& Button() const { return button; }  // the text on it
    void SetButton(std::string text);
    bool Interactable() const { return interactable; }
    void SetInteractable(bool can);

private:
    std::string button;
    bool interactable = true;
};

// Two buttons side by side.
class DoubleButtonModel : public WidgetModel {
public:
    static void Describe(Engine::Describer<DoubleButtonModel>& type);
    const Engine::Class& GetClass() const override;
    DoubleButtonModel() : WidgetModel(Saved::No) {}

    Engine::Delegate<> onMainButtonClick, onSecondaryButtonClick;

    const std::string& MainButton() const { return mainButton; }
    void SetMainButton(std::string text);
    const std::string& SecondaryButton() const { return secondaryButton; }
    void SetSecondaryButton(std::string text);

private:
    std::string mainButton, secondaryButton;
};

}  // namespace DevMenu
