/*
 * Describes the first menu's rows as plain data, apart from the components that show them. A
 * derived type adds its starting values and handlers to the label in Widget, and the row made for
 * it is recorded through SetInstantiatedWidget. Most of the types only carry data. The input types
 * also act: text goes to SetValue, which in the number types leads by default to
 * DefaultChangeValue and from there to a typed handler.
 */
#pragma once
#include "engine/core/Event.h"
#include "engine/maths/Colour.h"
#include "engine/scene/SceneObject.h"

#include <optional>
#include <string>
#include <vector>

// What the rows of the first menu are to show, and whom they tell.

namespace DevMenu::V1 {

class Widget {
public:
    explicit Widget(std::string label, std::optional<std::string> instanceName = {})
        : Label(std::move(label)), InstanceName(std::move(instanceName)) {}
    virtual ~Widget() = default;
    // An InputWidget's SetValue may be bound to its own address, so a copy would go on calling the
    // original. Deleting the copy also leaves no implicit move, which is why descriptions are
    // built in place and passed by reference or pointer.
    Widget(const Widget&) = delete;
    Widget& operator=(const Widget&) = delete;

    std::string Label;
    // Of the types below only DropdownWidget passes one on. In the others it holds no value.
    const std::optional<std::string> InstanceName;  // to find it by

    Engine::Ref<Engine::SceneObject> InstantiatedWidget() const { return instantiatedWidget; }  // its row
    void SetInstantiatedWidget(Engine::SceneObject& row);
    void UpdateOutlineColor() const;  // the row's outlined texts follow the settings

private:
    Engine::Ref<Engine::SceneObject> instantiatedWidget;
};

struct ButtonWidget : Widget {
    ButtonWidget(std::string label, std::string text, Engine::Delegate<> onClick)
        : Widget(std::move(label)), Text(std::move(text)), OnClick(std::move(onClick)) {}

    std::string Text;
    Engine::Delegate<> OnClick;
};

struct ColorWidget : Widget {
    ColorWidget(std::string label, const Engine::Colour& colour, Engine::Delegate<Engine::Colour> onChange)
        : Widget(std::move(label)), CurrentColor(colour), OnChange(std::move(onChange)) {}

    Engine::Colour CurrentColor;
    Engine::Delegate<Engine::Colour> OnChange;
};

struct DropdownWidget : Widget {
    // The name comes first here, before the label, and may be std::nullopt.
    DropdownWidget(std::optional<std::string> widgetName, std::string label, std::vector<std::string> options,
                   Engine::Delegate<int> onChange, int selected)
        : Widget(std::move(label), std::move(widgetName)),
          Options(std::move(options)),
          OnChange(std::move(onChange)),
          SelectedIndex(selected) {}

    std::vector<std::string> Options;
    Engine::Delegate<int> OnChange;
    int SelectedIndex;
};

struct RadioButtonsWidget : Widget {
    RadioButtonsWidget(std::string label, std::vector<std::string> options, Engine::Delegate<int> onChange,
                       int selected)
        : Widget(std::move(label)),
          Options(std::move(options)),
          OnChange(std::move(onChange)),
          SelectedIndex(selected) {}

    std::vector<std::string> Options;
    Engine::Delegate<int> OnChange;
    int SelectedIndex;
};

struct ColorSchemeWidget : Widget {
    explicit ColorSchemeWidget(Engine::Delegate<Engine::Colour, int> onChange)
        : Widget("Color schemes"), OnChange(std::move(onChange)) {}

    Engine::Delegate<Engine::Colour, int> OnChange;  // with the scheme's id
};

struct StaticCameraPresetWidget : Widget {
    StaticCameraPresetWidget() : Widget("") {}
};

struct InputWidget : Widget {
    // Goes through the constructor below, so a null setValue is replaced there as well.
    InputWidget(std::string label, Engine::Delegate<std::string> setValue)
        : InputWidget(std::move(label), "", std::move(setValue)) {}
    InputWidget(std::string label, std::string defaultText, Engine::Delegate<std::string> setValue);

    // Must stay virtual with this signature: the constructor binds it by member pointer, and the
    // number types depend on the call reaching their override.
    virtual void DefaultChangeValue(std::string) {}  // what SetValue is when none was given

    Engine::Delegate<std::string> SetValue;
    std::string defaultValue;
};

// These two tell only of texts that are numbers.
struct InputIntWidget : InputWidget {
    InputIntWidget(std::string label, Engine::Delegate<int> setValue);
    // The number goes only into the default text, so 5 becomes "5". The field value is written
    // later, by DefaultChangeValue.
    InputIntWidget(std::string label, int defaultNumber, Engine::Delegate<int> setValue);

    // For "12" it stores 12 in value and then calls IntSetValue(12), so a handler that reads value
    // sees the new number. A text that doesn't parse changes nothing and tells nobody.
    void DefaultChangeValue(std::string text) override;

    // Reached only through DefaultChangeValue. Giving SetValue another handler cuts this one off,
    // and value then stops following the text.
    Engine::Delegate<int> IntSetValue;
    int value = 0;
};

struct InputFloatWidget : InputWidget {
    InputFloatWidget(std::string label, Engine::Delegate<float> setValue);
    InputFloatWidget(std::string label, float defaultNumber, Engine::Delegate<float> setValue);

    // Works as in InputIntWidget, with ParseFloat doing the reading.
    void DefaultChangeValue(std::string text) override;

    Engine::Delegate<float> FloatSetValue;
    float value = 0;
};

struct SwitchWidget : Widget {
    // Each of the three constructors fills one delegate and leaves the other two empty, so whoever
    // reports a change has to allow for empty ones. The type of the handler selects the
    // constructor, so a bare nullptr would be ambiguous.
    SwitchWidget(std::string label, std::vector<std::string> items, int index,
                 Engine::Delegate<std::string> onValueChange)
        : Widget(std::move(label)),
          Items(std::move(items)),
          CurrentIndex(index),
          OnValueChange(std::move(onValueChange)) {}
    SwitchWidget(std::string label, std::vector<std::string> items, int index, Engine::Delegate<int> onIndexChange)
        : Widget(std::move(label)),
          Items(std::move(items)),
          CurrentIndex(index),
          OnIndexChange(std::move(onIndexChange)) {}
    SwitchWidget(std::string label, std::vector<std::string> items, int index,
                 Engine::Delegate<int, std::string> onChange)
        : Widget(std::move(label)), Items(std::move(items)), CurrentIndex(index), OnChange(std::move(onChange)) {}

    std::vector<std::string> Items;
    // The starting index, stored as given. It isn't checked against Items here.
    int CurrentIndex;
    // Called in this order.
    Engine::Delegate<int, std::string> OnChange;
    Engine::Delegate<std::string> OnValueChange;
    Engine::Delegate<int> OnIndexChange;
};

struct TumblerWidget : Widget {
    TumblerWidget(std::string label, bool isOn, Engine::Delegate<bool> onChange)
        : Widget(std::move(label)), IsOn(isOn), OnChange(std::move(onChange)) {}

    bool IsOn;
    Engine::Delegate<bool> OnChange;  // there must be one
};

struct SeparatorWidget : Widget {
    explicit SeparatorWidget(std::string label) : Widget(std::move(label)) {}
};

struct SliderWidget : Widget {
    // The value comes before the limits and isn't clamped to them here: 5, 0, 10 gives Value 5,
    // MinValue 0 and MaxValue 10.
    SliderWidget(std::string label, float value, float min, float max, Engine::Delegate<float> onChange)
        : Widget(std::move(label)), Value(value), MinValue(min), MaxValue(max), OnChange(std::move(onChange)) {}

    float Value, MinValue, MaxValue;
    Engine::Delegate<float> OnChange;
};

}  // namespace DevMenu::V1
