/*
 * Holds the behaviour behind the row descriptions: keeping outlines in step with the settings, and
 * turning typed text into numbers. A number widget gives its base no SetValue, so the base binds
 * DefaultChangeValue, whose override parses the text and tells the typed handler.
 */
#include "devmenu/v1/Widgets.h"

#include "devmenu/TypedNumbers.h"
#include "devmenu/v1/DevMenuSettings.h"
#include "engine/core/Text.h"
#include "engine/text/Label.h"

using namespace Engine;

namespace DevMenu::V1 {

void Widget::SetInstantiatedWidget(SceneObject& row) {
    instantiatedWidget = &row;
    UpdateOutlineColor();
}

void Widget::UpdateOutlineColor() const {
    // Before a row is set there is nothing to colour. SetInstantiatedWidget calls this again once
    // there is.
    if (!instantiatedWidget) return;
    const DevMenuSettings& settings = DevMenuSettings::Instance();
    // Engine::Label is spelt out because the member Label, a string, hides the type here.
    for (Engine::Label* text : instantiatedWidget->GetAllBelow<Engine::Label>(true)) {
        // A text whose outline has zero alpha is left alone, so it doesn't gain one.
        if (text->OutlineColour().a > 0) text->SetOutline(settings.outlineColor, settings.outlineDistance);
    }
}

InputWidget::InputWidget(std::string label, std::string defaultText, Delegate<std::string> setValue)
    : Widget(std::move(label)), SetValue(std::move(setValue)), defaultValue(std::move(defaultText)) {
    // The member is virtual, so a later call reaches the derived override, although only the base
    // exists at this point.
    if (!SetValue) SetValue = {this, &InputWidget::DefaultChangeValue};
}

InputIntWidget::InputIntWidget(std::string label, Delegate<int> setValue)
    : InputWidget(std::move(label), nullptr), IntSetValue(std::move(setValue)) {}

InputIntWidget::InputIntWidget(std::string label, int defaultNumber, Delegate<int> setValue)
    : InputWidget(std::move(label), std::to_string(defaultNumber), nullptr), IntSetValue(std::move(setValue)) {}

void InputIntWidget::DefaultChangeValue(std::string text) {
    const std::optional<int> number = ParseInt(text);
    if (!number) return;
    value = *number;
    IntSetValue(value);
}

InputFloatWidget::InputFloatWidget(std::string label, Delegate<float> setValue)
    : InputWidget(std::move(label), nullptr), FloatSetValue(std::move(setValue)) {}

InputFloatWidget::InputFloatWidget(std::string label, float defaultNumber, Delegate<float> setValue)
    : InputWidget(std::move(label), ToText(defaultNumber), nullptr), FloatSetValue(std::move(setValue)) {}

void InputFloatWidget::DefaultChangeValue(std::string text) {
    const std::optional<float> number = ParseFloat(text);
    if (!number) return;
    value = *number;
    FloatSetValue(value);
}

}  // namespace DevMenu::V1
