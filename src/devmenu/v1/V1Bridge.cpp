/*
 * Builds overlay models from the arguments of the first menu's calls and hands them to DevContent.
 * Each function here ends in devContent->AddWidget, directly or through another Add function, and
 * returns the shared model so that the caller can hold on to it. Radio buttons and index switches
 * go through AddDropdownWidget, and the text switch goes through the overload that reports both
 * index and text. Labels, lists and handlers are taken by value and moved along the way.
 */
#include "devmenu/v1/V1Bridge.h"

using namespace Engine;

namespace DevMenu {

std::shared_ptr<ButtonModel> V1Bridge::AddButtonWidget(std::string label, std::string text, Delegate<> callback,
                                                       int tab) {
    return devContent->AddWidget(MakeButton(std::move(label), std::move(text), std::move(callback)), tab);
}

std::shared_ptr<ColorModel> V1Bridge::AddColorWidget(std::string label, const Colour& colour, Delegate<Colour> onChange,
                                                     int tab) {
    return devContent->AddWidget(MakeModel<ColorModel>(std::move(label), colour, std::move(onChange)), tab);
}

std::shared_ptr<DropdownModel> V1Bridge::AddDropdownWidget(std::string label, Texts options, Delegate<int> onChange,
                                                           int selected, int tab) {
    // MakeDropdown takes the selected index before the handler, the reverse of this function's own
    // order.
    return devContent->AddWidget(MakeDropdown(std::move(label), std::move(options), selected, std::move(onChange)),
                                 tab);
}

std::shared_ptr<DropdownModel> V1Bridge::AddRadiobuttonsWidget(std::string label, Texts options, Delegate<int> onChange,
                                                               int selected, int tab) {
    // Nothing marks the model as radio buttons, so the caller gets the same kind of model as from
    // AddDropdownWidget.
    return AddDropdownWidget(std::move(label), std::move(options), std::move(onChange), selected, tab);
}

std::shared_ptr<ColorSchemeModel> V1Bridge::AddColorSchemeWidget(int tab) {
    return devContent->AddWidget(std::make_shared<ColorSchemeModel>(), tab);
}

std::shared_ptr<InputModel> V1Bridge::AddInputWidget(std::string label, Delegate<std::string> setValue, int tab) {
    return devContent->AddWidget(MakeModel<InputModel>(std::move(label), "", std::move(setValue)), tab);
}

std::shared_ptr<IntInputModel> V1Bridge::AddInputIntWidget(std::string label, Delegate<int> setValue, int tab) {
    // The caller gives no starting number, so 0 is passed where one belongs.
    return devContent->AddWidget(MakeModel<IntInputModel>(std::move(label), 0, std::move(setValue)), tab);
}

std::shared_ptr<FloatInputModel> V1Bridge::AddInputFloatWidget(std::string label, Delegate<float> setValue, int tab) {
    return devContent->AddWidget(MakeModel<FloatInputModel>(std::move(label), 0, std::move(setValue)), tab);
}

std::shared_ptr<DropdownModel> V1Bridge::AddSwitchWidget(std::string label, Texts items, int index,
                                                         Delegate<std::string> onValueChange, int tab) {
    // Adapts a handler that wants only the text to one that is told index and text: for (2,
    // "High") it drops the 2 and passes on "High". The handler is captured by copy because the
    // lambda outlives this call. Its two parameters also make the next line pick the overload for
    // Delegate<int, std::string>, not this one again.
    const auto onChange = [onValueChange](int, std::string text) { onValueChange(std::move(text)); };
    return AddSwitchWidget(std::move(label), std::move(items), index, onChange, tab);
}

std::shared_ptr<DropdownModel> V1Bridge::AddSwitchWidget(std::string label, Texts items, int index,
                                                         Delegate<int> onIndexChange, int tab) {
    // The index comes before the handler here but after it in AddDropdownWidget, hence the changed
    // order.
    return AddDropdownWidget(std::move(label), std::move(items), std::move(onIndexChange), index, tab);
}

std::shared_ptr<DropdownModel> V1Bridge::AddSwitchWidget(std::string label, Texts items, int index,
                                                         Delegate<int, std::string> onChange, int tab) {
    // The handler takes index and text, so it isn't given to MakeDropdown, which gets nullptr, but
    // is put into the model's onChange. That is done before AddWidget, so the model is complete
    // when the menu receives it.
    const auto model = MakeDropdown(std::move(label), std::move(items), index, nullptr);
    model->onChange = std::move(onChange);
    return devContent->AddWidget(model, tab);
}

std::shared_ptr<TumblerModel> V1Bridge::AddTumblerWidget(std::string label, bool isOn, Delegate<bool> onChange,
                                                         int tab) {
    return devContent->AddWidget(MakeModel<TumblerModel>(std::move(label), isOn, std::move(onChange)), tab);
}

std::shared_ptr<SeparatorModel> V1Bridge::AddSeparator(std::string label, int tab) {
    return devContent->AddWidget(MakeSeparator(std::move(label)), tab);
}

std::shared_ptr<SliderModel> V1Bridge::AddSlider(std::string label, float value, float min, float max,
                                                 Delegate<float> onChange, int tab) {
    return devContent->AddWidget(MakeSlider(std::move(label), value, min, max, std::move(onChange)), tab);
}

}  // namespace DevMenu
