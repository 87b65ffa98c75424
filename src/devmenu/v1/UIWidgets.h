/*
 * Puts the described rows of the first menu on screen: a component holds references to its labels
 * and controls, and its Init receives the starting values and the handlers to tell. Rows that take
 * their description by reference have no field for it, while the input and switch rows take a
 * shared pointer, because they need it after Init. The radio, switch and tumbler rows also keep a
 * current state of their own, apart from the description.
 */
#pragma once
#include "devmenu/cameras/CameraControls.h"
#include "devmenu/v1/Widgets.h"
#include "engine/canvas/ColourPicker.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/InputField.h"
#include "engine/canvas/Toggle.h"

// The rows of the first menu. Each is initialised once; its references are set in its template.

namespace DevMenu::V1 {

class UIButtonWidget final : public Engine::Component {
public:
    static void Describe(Engine::Describer<UIButtonWidget>& type);
    void Init(const ButtonWidget& widget);

private:
    Engine::Ref<Engine::Label> label, text;
    Engine::Ref<Engine::Button> button;
};

class UISliderWidget final : public Engine::Component {
public:
    static void Describe(Engine::Describer<UISliderWidget>& type);
    void Init(const SliderWidget& widget);

private:
    Engine::Ref<Engine::Slider> slider;
    Engine::Ref<Engine::Label> labelText, minValue, maxValue, sliderValue;
};

class UIColorWidget final : public Engine::Component {
public:
    static void Describe(Engine::Describer<UIColorWidget>& type);
    // Takes loose values instead of a ColorWidget, so the caller unpacks Label, CurrentColor and
    // OnChange itself.
    void Init(const std::string& text, const Engine::Colour& colour, Engine::Delegate<Engine::Colour> onChange);

    void SetLabel(const std::string& text) { label->SetText(text); }
    // Reaches only the picker. The nested alpha slider isn't touched from here.
    void SetCurrentColor(const Engine::Colour& colour) { colorPicker->SetValue(colour); }
    void OnColorChanged(Engine::Delegate<Engine::Colour> handler);  // one more

private:
    Engine::Ref<Engine::ColourPicker> colorPicker;
    Engine::Ref<Engine::Label> label;
    // A whole slider row nested in this one. Its parts are private, so it is set up through its
    // own Init with a SliderWidget.
    Engine::Ref<UISliderWidget> alphaSlider;
};

class UIDropdownWidget final : public Engine::Component {
public:
    static void Describe(Engine::Describer<UIDropdownWidget>& type);
    void Init(const DropdownWidget& widget);  // tells the handler already, unless the first option is the selected one

private:
    Engine::Ref<Engine::Label> label;
    Engine::Ref<Engine::DropDown> dropdown;
};

class UIInputWidget final : public Engine::Component {
public:
    static void Describe(Engine::Describer<UIInputWidget>& type);
    // A number descriptor's SetValue is bound to the descriptor's raw address, so the descriptor
    // must live as long as the field can call it. No field here holds it, so whatever Init hands
    // on has to share the ownership. The const doesn't freeze it: the delegate was bound to a
    // non-const object and still updates value.
    void Init(std::shared_ptr<const InputWidget> widget);  // kept: numbers are read by the descriptor

private:
    Engine::Ref<Engine::Label> label, defaultValue;
    Engine::Ref<Engine::InputField> inputField;
};

class UIRadioButtonsWidget final : public Engine::Component {
public:
    static void Describe(Engine::Describer<UIRadioButtonsWidget>& type);
    void Init(const RadioButtonsWidget& widget);

private:
    Engine::Ref<Engine::ToggleGroup> togglesGroup;
    Engine::Ref<Engine::Toggle> toggleTemplate;
    Engine::Ref<Engine::Label> groupLabel;

    // -1 is the index of no option, so the first choice always differs from it.
    int currentSelected = -1;
    Engine::Delegate<int> onChange;
};

class UISeparatorWidget final : public Engine::Component {
public:
    static void Describe(Engine::Describer<UISeparatorWidget>& type);
    void Init(const SeparatorWidget& widget) { label->SetText(widget.Label); }

private:
    Engine::Ref<Engine::Label> label;
};

class UISwitchWidget final : public Engine::Component {
public:
    static void Describe(Engine::Describer<UISwitchWidget>& type);
    void Init(std::shared_ptr<const SwitchWidget> described);

private:
    void Step(int by);

    Engine::Ref<Engine::Button> leftButton, rightButton;
    Engine::Ref<Engine::Label> label, selectedText;

    std::shared_ptr<const SwitchWidget> widget;
    // The position is kept here because widget points to a const description, whose CurrentIndex
    // can't be changed through it.
    int current = 0;
};

class UITumblerWidget final : public Engine::Component {
public:
    static void Describe(Engine::Describer<UITumblerWidget>& type);
    void Init(const TumblerWidget& widget);

private:
    void ShowState();

    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Image> background;
    Engine::Ref<Engine::Label> label;
    Engine::Ref<Engine::SceneObject> onIndicator, offIndicator;
    Engine::Colour onColor, offColor;

    bool isEnabled = false;
};

class UICameraUtilsWidget final : public Engine::Component, public CameraControls {
public:
    static void Describe(Engine::Describer<UICameraUtilsWidget>& type);
    void Init() { InitControls(); }
};

}  // namespace DevMenu::V1
