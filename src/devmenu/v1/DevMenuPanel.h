/*
 * Offers one Add method for each kind of row over a single private template, AddRow.
 * DevMenuManager passes a descriptor to its method, which has a row made from the matching
 * template and tells the descriptor of it.
 */
#pragma once
#include "devmenu/v1/UIWidgets.h"
#include "devmenu/v1/schemes/UIColorSchemesWidget.h"

namespace DevMenu::V1 {

// The first menu itself: one scrolling list of rows.
class DevMenuPanel final : public Engine::Component {
public:
    static void Describe(Engine::Describer<DevMenuPanel>& type);

    Engine::Event<> OnClose;  // its button was tapped

    // Expects 0 to 1, the range of the opacity slider; the number isn't clamped here.
    void SetOpacity(float opacity);

    // Each appends a row and tells the descriptor of it.
    void AddButton(ButtonWidget& widget);
    void AddColor(ColorWidget& widget);
    // Shared, since the row goes on using the descriptor after Init.
    void AddInputField(const std::shared_ptr<InputWidget>& widget);
    void AddSwitcher(const std::shared_ptr<SwitchWidget>& widget);
    void AddTumbler(TumblerWidget& widget);
    void AddSeparator(SeparatorWidget& widget);
    void AddSlider(SliderWidget& widget);
    void AddCameraPreset(StaticCameraPresetWidget& widget);
    void AddColorScheme(ColorSchemeWidget& widget);
    void AddDropdown(DropdownWidget& widget);
    void AddRadioButtons(RadioButtonsWidget& widget);

private:
    void OnWake() override;
    // Its body is in the source file, so it can be instantiated only from there.
    template <class Row, class... Arguments>
    void AddRow(const Engine::Ref<Row>& original, Widget& widget, const Arguments&... arguments);

    // Set in the template
    Engine::Ref<Engine::Button> buttonClose;
    Engine::Ref<Engine::Transform> widgetsParent;
    // May be unset, unlike widgetsParent, which AddRow uses without a check.
    Engine::Ref<Engine::Image> menuOpacityImage;
    // This and the references below it are originals for AddRow to copy, not rows of the list.
    Engine::Ref<UIButtonWidget> buttonWidgetTemplate;
    Engine::Ref<UISwitchWidget> switchWidgetTemplate;
    Engine::Ref<UIColorWidget> colorWidgetTemplate;
    Engine::Ref<UIInputWidget> inputWidgetTemplate;
    Engine::Ref<UITumblerWidget> tumblerWidgetTemplate;
    Engine::Ref<UISeparatorWidget> separatorWidgetTemplate;
    Engine::Ref<UISliderWidget> sliderWidgetTemplate;
    Engine::Ref<UICameraUtilsWidget> cameraUtilsWidgetTemplate;
    Engine::Ref<UIColorSchemesWidget> colorSchemesWidgetTemplate;
    Engine::Ref<UIDropdownWidget> dropdownWidgetTemplate;
    Engine::Ref<UIRadioButtonsWidget> radiobuttonsWidgetTemplate;
};

}  // namespace DevMenu::V1
