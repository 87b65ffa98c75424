#pragma once
#include "devmenu/models/ButtonModels.h"
#include "devmenu/views/WidgetView.h"
#include "engine/canvas/Button.h"

namespace DevMenu {

class ButtonView final : public WidgetView {
public:
    static void Describe(Engine::Describer<ButtonView>& type);

    void Init(const std::shared_ptr<WidgetModel>& model) override;
    void Show(const ButtonModel& model);

private:
    Engine::Ref<Engine::Label> buttonText;
    Engine::Ref<Engine::Button> button;
};

class DoubleButtonView final : public WidgetView {
public:
    static void Describe(Engine::Describer<DoubleButtonView>& type);

    void Init(const std::shared_ptr<WidgetModel>& model) override;
    void Show(const DoubleButtonModel& model);

private:
    Engine::Ref<Engine::Label> buttonText, secondaryButtonText;
    Engine::Ref<Engine::Button> button, secondaryButton;
};

}  // namespace DevMenu
