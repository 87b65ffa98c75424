/*
 * Turns the content's descriptors into rows by finding the kind of each at run time and calling
 * the panel's method for it. The canvas is asked for through its template, so the first call of
 * either public method creates it if the scene has no copy yet.
 */
#include "devmenu/v1/DevMenuManager.h"

#include "devmenu/v1/BaseDevContent.h"
#include "devmenu/v1/DevCanvas.h"
#include "devmenu/v1/DevMenuPanel.h"

using namespace Engine;

namespace DevMenu::V1 {

// A cast also succeeds for a subclass, and the first match ends the search. A kind derived from
// another one here must therefore be tested before it if it is to get a row of its own.
static void AddRowFor(DevMenuPanel& menu, const std::shared_ptr<Widget>& widget) {
    using std::dynamic_pointer_cast;
    if (const auto button = dynamic_pointer_cast<ButtonWidget>(widget)) return menu.AddButton(*button);
    if (const auto colour = dynamic_pointer_cast<ColorWidget>(widget)) return menu.AddColor(*colour);
    if (const auto input = dynamic_pointer_cast<InputWidget>(widget)) return menu.AddInputField(input);
    if (const auto switcher = dynamic_pointer_cast<SwitchWidget>(widget)) return menu.AddSwitcher(switcher);
    if (const auto tumbler = dynamic_pointer_cast<TumblerWidget>(widget)) return menu.AddTumbler(*tumbler);
    if (const auto separator = dynamic_pointer_cast<SeparatorWidget>(widget)) return menu.AddSeparator(*separator);
    if (const auto slider = dynamic_pointer_cast<SliderWidget>(widget)) return menu.AddSlider(*slider);
    if (const auto lens = dynamic_pointer_cast<StaticCameraPresetWidget>(widget)) return menu.AddCameraPreset(*lens);
    if (const auto schemes = dynamic_pointer_cast<ColorSchemeWidget>(widget)) return menu.AddColorScheme(*schemes);
    if (const auto dropdown = dynamic_pointer_cast<DropdownWidget>(widget)) return menu.AddDropdown(*dropdown);
    if (const auto radio = dynamic_pointer_cast<RadioButtonsWidget>(widget)) return menu.AddRadioButtons(*radio);
    throw NotImplemented("The menu has no row for this kind of widget.");
}

void DevMenuManager::Initialize(const BaseDevContent& content) {
    DevMenuPanel& menu = DevCanvas::Template().Instance().DevMenu();
    // Walks a copy of the list, so that adding to the content while a row is built can't
    // invalidate the loop; what is added then isn't built in this pass. A second call with the
    // same content appends its rows again.
    for (const auto& widget : std::vector(content.Widgets())) AddRowFor(menu, widget);
}

void DevMenuManager::HideDevMenu() { DevCanvas::Template().Instance().ChangeDevMenuVisibility(false); }

}  // namespace DevMenu::V1
