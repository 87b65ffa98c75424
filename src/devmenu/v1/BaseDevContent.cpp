/*
 * Gathers widget descriptors for the first menu and ties them to the menu's events. The
 * constructor puts the opacity slider at the head of the list and starts listening; an Add method
 * then makes one descriptor, appends it and returns the content. No scene object is made here:
 * DevMenuManager::Initialize walks the list later, and the panel tells a descriptor of its row
 * once that is built, which is what FindRow looks up. A row added after that call isn't built by
 * it.
 */
#include "devmenu/v1/BaseDevContent.h"

#include "devmenu/Labels.h"
#include "devmenu/v1/DevCanvas.h"
#include "devmenu/v1/DevMenuSettings.h"
#include "engine/core/Run.h"

using namespace Engine;

namespace DevMenu::V1 {

// The handlers are lambdas that call virtual methods, so an override in a subclass is reached
// although the subclass isn't constructed yet when they are made. They capture this, so the object
// must stay where it is for as long as they can be called.
BaseDevContent::BaseDevContent() {
    // The 0 is just where the slider starts. UISliderWidget::Init sets it before it listens for
    // changes, so the menu's opacity is left alone until the slider is moved.
    AddSlider(Labels::TransparencySlider, 0, 0, 1, [this](float opacity) { ChangeMenuOpacity(opacity); });
    subscriptions.Add(DevCanvas::OnDevContentEnable(), [this](bool isShown) { DevCanvas_OnDevContentEnable(isShown); });
    subscriptions.Add(DevMenuSettings::OnOutlineColorChanged(), [this] { DevMenuSettings_OnOutlineColorChanged(); });
}

// The static is made at the first call, so senders and listeners can come in any order and still
// share one event.
Event<bool>& BaseDevContent::OnChangeDebugButtonVisibility() {
    static PerRun<Event<bool>> event;
    return *event;
}

Event<float>& BaseDevContent::OnChangeMenuOpacity() {
    static PerRun<Event<float>> event;
    return *event;
}

void BaseDevContent::DevMenuSettings_OnOutlineColorChanged() {
    for (const auto& widget : widgets) widget->UpdateOutlineColor();
}

// Stops at the first descriptor with this name. With duplicates the later ones aren't found, even
// when the first has no row yet and gives null.
const SceneObject* BaseDevContent::FindRow(const std::string& instanceName) const {
    for (const auto& widget : widgets) {
        if (widget->InstanceName == instanceName) return widget->InstantiatedWidget().Get();
    }
    return nullptr;
}

BaseDevContent& BaseDevContent::AddButtonWidget(std::string label, std::string text, Delegate<> onClick) {
    return Add<ButtonWidget>(label, text, onClick);
}

BaseDevContent& BaseDevContent::AddColorWidget(std::string label, const Colour& colour, Delegate<Colour> onChange) {
    return Add<ColorWidget>(label, colour, onChange);
}

// The name comes last here because it has a default, but DropdownWidget takes it first.
BaseDevContent& BaseDevContent::AddDropdownWidget(std::string label, Texts options, Delegate<int> onChange,
                                                  int selected, std::optional<std::string> widgetName) {
    return Add<DropdownWidget>(widgetName, label, options, onChange, selected);
}

BaseDevContent& BaseDevContent::AddRadiobuttonsWidget(std::string label, Texts options, Delegate<int> onChange,
                                                      int selected) {
    return Add<RadioButtonsWidget>(label, options, onChange, selected);
}

BaseDevContent& BaseDevContent::AddColorSchemeWidget(Delegate<Colour, int> onChange) {
    return Add<ColorSchemeWidget>(onChange);
}

BaseDevContent& BaseDevContent::AddStaticCameraPresetsWidget() { return Add<StaticCameraPresetWidget>(); }

BaseDevContent& BaseDevContent::AddInputWidget(std::string label, Delegate<std::string> setValue) {
    return Add<InputWidget>(label, setValue);
}

BaseDevContent& BaseDevContent::AddInputWidget(std::string label, std::string defaultText,
                                               Delegate<std::string> setValue) {
    return Add<InputWidget>(label, defaultText, setValue);
}

BaseDevContent& BaseDevContent::AddInputIntWidget(std::string label, Delegate<int> setValue) {
    return Add<InputIntWidget>(label, setValue);
}

BaseDevContent& BaseDevContent::AddInputIntWidget(std::string label, int defaultNumber, Delegate<int> setValue) {
    return Add<InputIntWidget>(label, defaultNumber, setValue);
}

BaseDevContent& BaseDevContent::AddInputFloatWidget(std::string label, Delegate<float> setValue) {
    return Add<InputFloatWidget>(label, setValue);
}

BaseDevContent& BaseDevContent::AddInputFloatWidget(std::string label, float defaultNumber, Delegate<float> setValue) {
    return Add<InputFloatWidget>(label, defaultNumber, setValue);
}

BaseDevContent& BaseDevContent::AddSwitchWidget(std::string label, Texts items, int index,
                                                Delegate<std::string> onValueChange) {
    return Add<SwitchWidget>(label, items, index, onValueChange);
}

BaseDevContent& BaseDevContent::AddSwitchWidget(std::string label, Texts items, int index,
                                                Delegate<int> onIndexChange) {
    return Add<SwitchWidget>(label, items, index, onIndexChange);
}

BaseDevContent& BaseDevContent::AddSwitchWidget(std::string label, Texts items, int index,
                                                Delegate<int, std::string> onChange) {
    return Add<SwitchWidget>(label, items, index, onChange);
}

BaseDevContent& BaseDevContent::AddTumblerWidget(std::string label, bool isOn, Delegate<bool> onChange) {
    return Add<TumblerWidget>(label, isOn, onChange);
}

BaseDevContent& BaseDevContent::AddSeparator(std::string label) { return Add<SeparatorWidget>(label); }

BaseDevContent& BaseDevContent::AddSlider(std::string label, float value, float min, float max,
                                          Delegate<float> onChange) {
    return Add<SliderWidget>(label, value, min, max, onChange);
}

// The base constructor has already added the opacity slider, so these rows follow it. The methods
// they call are still pure virtual at this point, so the handlers must not run until the subclass
// is complete.
OptionalDevContent::OptionalDevContent(Texts backgroundNames, int currentIndex, const Colour& currentColor) {
    AddButtonWidget("Unlock all", "UNLOCK", [this] { OnUnlockAll(); });
    AddTumblerWidget("UI/UX", true, [this](bool isOn) { OnChangeUIUX(isOn); });
    // The lambda's parameter type picks the AddSwitchWidget overload: with std::string the handler
    // gets the item's text, with int it would get the index.
    AddSwitchWidget("Background", std::move(backgroundNames), currentIndex,
                    [this](std::string name) { OnChangeBackground(std::move(name)); });
    AddColorWidget("BackgroundColor", currentColor, [this](Colour colour) { OnChangeBackgroundColor(colour); });
    AddSeparator("Game settings");
}

}  // namespace DevMenu::V1
