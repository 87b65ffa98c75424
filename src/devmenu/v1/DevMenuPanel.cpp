/*
 * Fills the menu's list by copying a template for each kind of widget. The Add methods pick the
 * template and the arguments, and AddRow does the rest: copy under widgetsParent, Init, then hand
 * the row's object to the descriptor. The panel doesn't hide itself; it raises OnClose and
 * DevCanvas acts on it.
 */
#include "devmenu/v1/DevMenuPanel.h"

#include "engine/scene/TreeCopy.h"

using namespace Engine;

namespace DevMenu::V1 {

void DevMenuPanel::Describe(Describer<DevMenuPanel>& type) {
    using Self = DevMenuPanel;
    type.Base<Component>();
    ENGINE_FIELDS(Self, buttonClose, widgetsParent, menuOpacityImage, buttonWidgetTemplate, switchWidgetTemplate,
                  colorWidgetTemplate, inputWidgetTemplate, tumblerWidgetTemplate, separatorWidgetTemplate,
                  sliderWidgetTemplate, cameraUtilsWidgetTemplate, colorSchemesWidgetTemplate, dropdownWidgetTemplate,
                  radiobuttonsWidgetTemplate);
}
ENGINE_REGISTER(DevMenuPanel);

void DevMenuPanel::OnWake() {
    buttonClose->Clicked.Add([this] { OnClose.Raise(); });
}

// Changes alpha alone and keeps the rest of the colour. The image is optional: without it the call
// does nothing.
void DevMenuPanel::SetOpacity(float opacity) {
    if (menuOpacityImage) menuOpacityImage->colour.a = opacity;
}

// Init comes before the descriptor learns of the row, so GetWidget gives null until the row is
// filled. If Init throws, as for a switch with an index out of range, the copy stays in the list
// and the descriptor isn't told.
template <class Row, class... Arguments>
void DevMenuPanel::AddRow(const Ref<Row>& original, Widget& widget, const Arguments&... arguments) {
    Row& row = Engine::Instantiate(*original, &*widgetsParent);
    row.Init(arguments...);
    widget.SetInstantiatedWidget(row.Owner());
}

void DevMenuPanel::AddButton(ButtonWidget& widget) { AddRow(buttonWidgetTemplate, widget, widget); }
void DevMenuPanel::AddColor(ColorWidget& widget) {
    AddRow(colorWidgetTemplate, widget, widget.Label, widget.CurrentColor, widget.OnChange);
}
// The pointer itself is passed on because the row's handler holds the descriptor after Init has
// returned.
void DevMenuPanel::AddInputField(const std::shared_ptr<InputWidget>& widget) {
    AddRow(inputWidgetTemplate, *widget, widget);
}
void DevMenuPanel::AddSwitcher(const std::shared_ptr<SwitchWidget>& widget) {
    AddRow(switchWidgetTemplate, *widget, widget);
}
void DevMenuPanel::AddTumbler(TumblerWidget& widget) { AddRow(tumblerWidgetTemplate, widget, widget); }
void DevMenuPanel::AddSeparator(SeparatorWidget& widget) { AddRow(separatorWidgetTemplate, widget, widget); }
void DevMenuPanel::AddSlider(SliderWidget& widget) { AddRow(sliderWidgetTemplate, widget, widget); }
void DevMenuPanel::AddCameraPreset(StaticCameraPresetWidget& widget) { AddRow(cameraUtilsWidgetTemplate, widget); }
void DevMenuPanel::AddColorScheme(ColorSchemeWidget& widget) {
    AddRow(colorSchemesWidgetTemplate, widget, widget.OnChange);
}
void DevMenuPanel::AddDropdown(DropdownWidget& widget) { AddRow(dropdownWidgetTemplate, widget, widget); }
void DevMenuPanel::AddRadioButtons(RadioButtonsWidget& widget) { AddRow(radiobuttonsWidgetTemplate, widget, widget); }

}  // namespace DevMenu::V1
