/*
 * Fills the developer overlay once, at start, with sample widgets that log their changes. OnStart
 * switches on saving, adds the tabs, then runs the four Add methods, setting the default tab index
 * before each one because that index is state held by the shared overlay. The helpers in the
 * unnamed namespace build a model, give it an id and attach a handler that suits its value type,
 * so the Add methods mostly choose labels and starting values. Models are finished before they are
 * added wherever the overlay has to look up a saved value in them.
 */
#include "samples/devmenu/TestDevContent.h"

#include "devmenu/info/AbTestView.h"
#include "devmenu/models/InputModels.h"
#include "devmenu/models/MakeModels.h"
#include "devmenu/models/TransformModel.h"
#include "devmenu/models/VectorModels.h"
#include "devmenu/schemes/ColorSchemeModel.h"
#include "engine/core/Log.h"
#include "engine/text/Format.h"

using namespace Engine;

namespace DevMenu {

namespace {

constexpr Colour exampleBlue{0, 0, 1}, exampleCyan{0, 1, 1};

// Numbers and strings reach this overload by conversion to FormatValue, while colours and vectors
// match their own overloads exactly.
std::string ForLog(const FormatValue& value) { return value.ToText(""); }
std::string ForLog(const Colour& colour) { return colour.ToText(); }
std::string ForLog(const Vector2& vector) { return Format("({0}, {1})", vector.x, vector.y); }
std::string ForLog(const Vector3& vector) { return Format("({0}, {1}, {2})", vector.x, vector.y, vector.z); }

// A model whose changes are logged behind a prefix. Saved by its label, it keeps its value when the examples change.
template <class Model, class Value>
std::shared_ptr<Model> Example(const std::string& label, const Value& value, const char* prefix) {
    // Handlers are attached below because their signature depends on the kind of model. They keep
    // the prefix pointer and not its text, so callers must pass something that outlives the model,
    // such as a string literal.
    const auto model = MakeModel<Model>(label, value, nullptr);
    // Labels have to differ between examples, or two models would carry the same id.
    model->id = label;
    // Option models come first: their Value is an int here, yet their handler takes an index and a
    // text. With the prefix "Radio Field ", index 2 and text "OPT3" are logged as "Radio Field 2:
    // OPT3".
    if constexpr (std::is_base_of_v<OptionsModel, Model>) {
        model->onChange = [prefix](int index, std::string text) {
            Log::Info(Format("{0}{1}: {2}", prefix, index, text));
        };
    } else if constexpr (std::is_same_v<Value, bool>) {
        model->onChange = [prefix](bool isOn) { Log::Info(std::string(prefix) + (isOn ? "True" : "False")); };
    } else {
        model->onChange = [prefix](const Value& changed) { Log::Info(prefix + ForLog(changed)); };
    }
    return model;
}

template <class Model, class Value>
std::shared_ptr<Model> TypedExample(const char* label, const Value& value, const char* placeholder,
                                    const char* prefix) {
    // The value and the placeholder are independent: the float example starts at 125.5 and has
    // 37.5 as its placeholder.
    const auto model = Example<Model>(label, value, prefix);
    model->SetPlaceholder(placeholder);
    return model;
}

template <class Model>
std::shared_ptr<Model> ChoiceExample(const char* label, std::vector<std::string> options, int index,
                                     const char* prefix) {
    // Here the value is the chosen index. It goes in before the options do, so a model must accept
    // an index while its list is still empty.
    const auto model = Example<Model>(label, index, prefix);
    model->SetOptions(std::move(options));
    return model;
}

std::shared_ptr<ColorModel> ColorExample(const char* label, const Colour& colour) {
    const auto model = Example<ColorModel>(label, colour, "Color: ");
    model->SetDefaultColor(colour);
    return model;
}

}  // namespace

void TestDevContent::Describe(Describer<TestDevContent>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(TestDevContent, objectToTransform);
}
ENGINE_REGISTER(TestDevContent);

void TestDevContent::OnStart() {
    // Saved values are looked up as a widget is added, so saving has to be on before the first
    // AddWidget.
    DevContent::SetSerializationEnabled(true);
    DevContent& overlay = DevContent::Instance();
    // Tabs count from 0, so these four are 0 to 3.
    for (const TabIcon icon : {TabIcon::Gear, TabIcon::Dice, TabIcon::Flask, TabIcon::Wrench})
        overlay.Tabs().AddTab(icon);
    overlay.AddTransparencySlider();
    overlay.AddWidget(std::make_shared<AbTestModel>());
    overlay.AddWidget(std::make_shared<ColorSchemeModel>());

    overlay.SetDefaultTabIndex(1);
    AddChoices();
    overlay.SetDefaultTabIndex(2);
    AddInputs();
    overlay.SetDefaultTabIndex(3);
    AddVectors();
    overlay.SetDefaultTabIndex(4);  // there is no such tab: these land in the first
    AddGroups();
}

void TestDevContent::AddChoices() {
    DevContent& overlay = DevContent::Instance();
    overlay.AddWidget(MakeSeparator("FIRST TAB"));
    // AddWidget hands the model back, so it can be shown and kept in one step.
    colorModel = overlay.AddWidget(ColorExample("My Color", exampleBlue));
    overlay.AddWidget(MakeButton("Some Button", "Click Me", [] { Log::Info("Button click"); }));
    const auto dropdown =
        ChoiceExample<DropdownModel>("My Dropdown", {"Option1", "Option2", "Option3"}, 0, "Dropdown Field ");
    // Replaces the three options given above, so the dropdown has four by the time it is added.
    dropdown->SetOptions({"New Option 1", "New option 2", "New Option 3", "New Option 4"});
    overlay.AddWidget(dropdown);  // only now, as the saved choice is looked up in its options
}

void TestDevContent::AddInputs() {
    DevContent& overlay = DevContent::Instance();
    // ChoiceExample takes its options by value, so the radio and the switch each get their own
    // copy of this list.
    const std::vector<std::string> options{"Option 1", "Option 2", "OPT3", "Foooooooooo"};
    overlay.AddWidget(MakeSeparator("SECOND TAB"), 1);
    overlay.AddWidget(TypedExample<FloatInputModel>("Some Float", 125.5f, "37.5", "Float field "));
    overlay.AddWidget(TypedExample<IntInputModel>("Some Int", 12, "33", "Int field "));
    // The value type is deduced from the argument. A bare literal would make it a char array, and
    // the handler would no longer take a std::string.
    overlay.AddWidget(TypedExample<InputModel>("Some Text", std::string("Default"), "Enter text...", "Field "));
    overlay.AddWidget(ChoiceExample<RadioModel>("Some Radio", options, 1, "Radio Field "));

    overlay.AddWidget(MakeSeparator("SECOND DIVIDER"), 1);
    const auto slider = Example<SliderModel>("Some Slider", 1.0f, "Slider Field ");
    slider->SetMin(12);
    slider->SetMax(25);
    overlay.AddWidget(slider, 1);
    overlay.AddWidget(ChoiceExample<SwitchModel>("Some Switch", options, 1, "Switch Field "), 1);
    overlay.AddWidget(Example<TumblerModel>("Some Tumbler", false, "Tumbler Field "), 1);
}

void TestDevContent::AddVectors() {
    DevContent& overlay = DevContent::Instance();
    overlay.AddWidget(Example<Vector2Model>("Vector 2", Vector2(0, -1), "Vector2 Field "));
    overlay.AddWidget(Example<Vector3Model>("Vector 3", Direction::Right, "Vector3 Field "));
    // Built by hand, as this model has a target instead of a starting value and its handler takes
    // no argument.
    const auto pose = std::make_shared<TransformModel>();
    pose->SetLabel("Transformation");
    pose->id = pose->Label();
    // Dereferenced at start, so the scene must have set objectToTransform by then.
    pose->SetTransform(*objectToTransform);
    pose->onChange = [] { Log::Info("Transform Changed"); };
    overlay.AddWidget(pose);
}

void TestDevContent::AddGroups() {
    const auto group = std::make_shared<WidgetGroupModel>();
    group->SetLabel("Test Group");
    DevContent::Instance().AddWidget(group);
    group->AddWidget(Example<InputModel>("Input in group", std::string("I'm value"), "Field "));
    group->AddWidget(ChoiceExample<DropdownModel>("Selector", {"Opt 1", "Opt 2", "Opt 3"}, 0, "Dropdown Field "));
    group->AddWidget(ColorExample("Color in group", exampleBlue));

    const auto text = Example<InputModel>("Nullable input", std::string("Some default value"), "Field ");
    const NullableWidget<InputModel> nullableInput("Nullable input", false, text, nullptr);

    const auto colour = ColorExample("Nullable color", exampleCyan);
    colour->SetIsCollapsed(false);
    // Takes off the handler that ColorExample attached, which leaves the logging to the callback
    // of the nullable widget below.
    colour->onChange = nullptr;
    nullableColor.emplace("Nullable color", true, colour, [this] {
        // The optional still counts as empty while emplace is constructing its content, so a call
        // during construction finds no widget and logs "null" instead of reading an unfinished
        // object.
        const ColorModel* present = nullableColor ? nullableColor->TryGetWidget() : nullptr;
        Log::Info("Nullable color: " + (present ? ForLog(present->Value()) : "null"));
    });
}

}  // namespace DevMenu
