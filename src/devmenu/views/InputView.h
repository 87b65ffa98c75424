#pragma once
#include "devmenu/models/InputModels.h"
#include "devmenu/views/WidgetView.h"
#include "engine/canvas/InputField.h"

namespace DevMenu {

// For texts, whole numbers and others. What is no number stays in the field, and the model doesn't hear of it.
class InputView final : public WidgetView {
public:
    static void Describe(Engine::Describer<InputView>& type);

    void Init(const std::shared_ptr<WidgetModel>& model) override;
    void SetText(const std::string& text) { inputField->SetText(text); }
    void SetPlaceholder(const std::string& text) { placeholder->SetText(text); }

private:
    Engine::Ref<Engine::InputField> inputField;
    Engine::Ref<Engine::Label> placeholder;
};

}  // namespace DevMenu
