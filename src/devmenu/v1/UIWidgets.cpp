/*
 * Fills the menu's rows from their descriptors and passes what the user does back to the handlers.
 * Init is meant to run once on a fresh copy of a template: it sets texts and starting values and
 * adds listeners to the controls. Listeners are added, not replaced, so a second Init on the same
 * row would make a handler run twice. Where the starting value is set before the listener is
 * added, the handler doesn't hear of it.
 */
#include "devmenu/v1/UIWidgets.h"

#include "engine/scene/Need.h"
#include "engine/scene/TreeCopy.h"
#include "engine/text/Format.h"

using namespace Engine;

namespace DevMenu::V1 {

void UIButtonWidget::Describe(Describer<UIButtonWidget>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(UIButtonWidget, label, button, text);
}
ENGINE_REGISTER(UIButtonWidget);

void UIButtonWidget::Init(const ButtonWidget& widget) {
    label->SetText(widget.Label);
    text->SetText(widget.Text);
    button->Clicked.Add(widget.OnClick);
}

void UISliderWidget::Describe(Describer<UISliderWidget>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(UISliderWidget, slider, labelText, sliderValue, minValue, maxValue);
}
ENGINE_REGISTER(UISliderWidget);

void UISliderWidget::Init(const SliderWidget& widget) {
    const auto show = [](Label& text, float number) { text.SetText(FormatNumber(number, "0.0")); };
    // The range goes first, so that the value is set against the right limits.
    slider->SetRange(widget.MinValue, widget.MaxValue);
    slider->SetValue(widget.Value);
    labelText->SetText(widget.Label);
    show(*minValue, widget.MinValue);
    show(*maxValue, widget.MaxValue);
    // Reads the number back from the slider, so that the text agrees with it even if the slider
    // has altered what was asked for.
    show(*sliderValue, slider->Value());
    slider->Changed.Add([this, show, setValue = widget.OnChange](float value) {
        show(*sliderValue, value);
        setValue(value);
    });
}

void UIColorWidget::Describe(Describer<UIColorWidget>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(UIColorWidget, label, colorPicker, alphaSlider);
}
ENGINE_REGISTER(UIColorWidget);

void UIColorWidget::Init(const std::string& text, const Colour& colour, Delegate<Colour> onChange) {
    SetLabel(text);
    SetCurrentColor(colour);
    OnColorChanged(std::move(onChange));
    // The descriptor is a temporary, which is enough because the slider's row copies the handler
    // out of it. The picker's alpha isn't touched until this slider moves from its start at 1.
    alphaSlider->Init({"Альфа канал", 1, 0, 1, [this](float alpha) { colorPicker->SetValueAlpha(alpha); }});
}

void UIColorWidget::OnColorChanged(Delegate<Colour> handler) {
    if (handler) colorPicker->Changed.Add(std::move(handler));
}

void UIDropdownWidget::Describe(Describer<UIDropdownWidget>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(UIDropdownWidget, label, dropdown);
}
ENGINE_REGISTER(UIDropdownWidget);

void UIDropdownWidget::Init(const DropdownWidget& widget) {
    label->SetText(widget.Label);
    dropdown->SetOptions(widget.Options);
    // Unlike in the slider's row, the handler is in place before the starting index is set, so it
    // hears of any change that SetValue reports.
    dropdown->Changed.Add(widget.OnChange);
    dropdown->SetValue(widget.SelectedIndex);
}

void UIInputWidget::Describe(Describer<UIInputWidget>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(UIInputWidget, label, defaultValue, inputField);
}
ENGINE_REGISTER(UIInputWidget);

void UIInputWidget::Init(std::shared_ptr<const InputWidget> widget) {
    label->SetText(widget->Label);
    // An empty default leaves the template's own text.
    if (!widget->defaultValue.empty()) defaultValue->SetText(widget->defaultValue);
    // The captured pointer keeps the descriptor alive as long as the listener.
    inputField->Ended.Add([widget](const std::string& text) { widget->SetValue(text); });
}

void UIRadioButtonsWidget::Describe(Describer<UIRadioButtonsWidget>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(UIRadioButtonsWidget, groupLabel, togglesGroup, toggleTemplate);
}
ENGINE_REGISTER(UIRadioButtonsWidget);

void UIRadioButtonsWidget::Init(const RadioButtonsWidget& widget) {
    groupLabel->SetText(widget.Label);
    currentSelected = widget.SelectedIndex;
    onChange = widget.OnChange;
    for (int index = 0; index < std::ssize(widget.Options); ++index) {
        Toggle& toggle = Instantiate(*toggleTemplate, &togglesGroup->Pose());
        // Set before the listener is added, so the starting state calls no handler. A
        // SelectedIndex outside the options matches no toggle.
        toggle.SetOn(index == currentSelected);
        toggle.SetGroup(togglesGroup);
        NeedBelow<Label>(toggle, true).SetText(widget.Options[static_cast<size_t>(index)]);
        toggle.Changed.Add([this, index](bool isOn) {
            // Going from 0 to 1, toggle 0 reports false and is passed over; toggle 1 reports true,
            // the exchange gives 0 and onChange(1) runs. If toggle 1 reports true again, the
            // exchange gives 1 and nothing is called.
            if (isOn && std::exchange(currentSelected, index) != index) onChange(index);
        });
    }
}

void UISeparatorWidget::Describe(Describer<UISeparatorWidget>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(UISeparatorWidget, label);
}
ENGINE_REGISTER(UISeparatorWidget);

void UISwitchWidget::Describe(Describer<UISwitchWidget>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(UISwitchWidget, label, selectedText, leftButton, rightButton);
}
ENGINE_REGISTER(UISwitchWidget);

void UISwitchWidget::Init(std::shared_ptr<const SwitchWidget> described) {
    widget = std::move(described);
    label->SetText(widget->Label);
    current = widget->CurrentIndex;
    // An empty list fails here for any index, so Step can count on at least one item and doesn't
    // divide by zero.
    if (current < 0 || current >= std::ssize(widget->Items)) throw ArgumentOutOfRange("CurrentIndex");
    selectedText->SetText(widget->Items[static_cast<size_t>(current)]);
    leftButton->Clicked.Add([this] { Step(-1); });
    rightButton->Clicked.Add([this] { Step(1); });
}

void UISwitchWidget::Step(int by) {
    const int count = static_cast<int>(widget->Items.size());
    // Adding count keeps the left side of % from being negative, which would give a negative
    // index. With three items, a step left from 0 gives (0 - 1 + 3) % 3 = 2, and a step right from
    // 2 gives 6 % 3 = 0.
    current = (current + by + count) % count;
    const std::string& text = widget->Items[static_cast<size_t>(current)];
    selectedText->SetText(text);
    // The three calls serve the three forms of handler that AddSwitchWidget accepts. The index and
    // the shown text are already the new ones when they run.
    widget->OnChange(current, text);
    widget->OnValueChange(text);
    widget->OnIndexChange(current);
}

void UITumblerWidget::Describe(Describer<UITumblerWidget>& type) {
    using Self = UITumblerWidget;
    type.Base<Component>();
    ENGINE_FIELDS(Self, button, background, label, onIndicator, offIndicator, onColor, offColor);
}
ENGINE_REGISTER(UITumblerWidget);

void UITumblerWidget::Init(const TumblerWidget& widget) {
    label->SetText(widget.Label);
    isEnabled = widget.IsOn;
    ShowState();
    button->Clicked.Add([this, onChange = widget.OnChange] {
        isEnabled = !isEnabled;
        ShowState();
        // The state is flipped and shown by now, so without a handler the tumbler still turns over
        // before this throws.
        if (!onChange) throw InvalidOperation("The tumbler has no handler.");
        onChange(isEnabled);
    });
}

// Derives the whole look from isEnabled, so it must be called after every change of that flag.
void UITumblerWidget::ShowState() {
    onIndicator->SetActive(isEnabled);
    offIndicator->SetActive(!isEnabled);
    background->colour = isEnabled ? onColor : offColor;
}

void UICameraUtilsWidget::Describe(Describer<UICameraUtilsWidget>& type) {
    type.Base<Component>().Base<CameraControls>();
}
ENGINE_REGISTER(UICameraUtilsWidget);

}  // namespace DevMenu::V1
