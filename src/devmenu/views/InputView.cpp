#include "devmenu/views/InputView.h"

#include "devmenu/TypedNumbers.h"

using namespace Engine;

namespace DevMenu {

void InputView::Describe(Describer<InputView>& type) {
    type.Base<WidgetView>();
    ENGINE_FIELDS(InputView, inputField, placeholder);
}
ENGINE_REGISTER(InputView);

void InputView::Init(const std::shared_ptr<WidgetModel>& given) {
    const auto show = [this](const auto& model, Delegate<const std::string&> typed) {
        SetPlaceholder(model.Placeholder());
        SetText(model.ValueAsText());
        controls.Add(inputField->Ended, std::move(typed));
    };
    if (auto* text = Accept<InputModel>(given)) {
        inputField->kind = InputKind::Text;
        show(*text, [text](const std::string& typed) { text->SetValue(typed); });
    } else if (auto* whole = Accept<IntInputModel>(given)) {
        inputField->kind = InputKind::Integer;
        show(*whole, [whole](const std::string& typed) {
            if (const std::optional<int> number = ParseInt(typed)) whole->SetValue(*number);
        });
    } else if (auto* real = Accept<FloatInputModel>(given)) {
        show(*real, [real](const std::string& typed) {
            const std::optional<float> number = ParseFloat(typed);
            if (number && !AboutEqual(*number, real->Value())) real->SetValue(*number);
        });
    }
}

}  // namespace DevMenu
