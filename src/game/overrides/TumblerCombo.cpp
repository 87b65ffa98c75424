#include "game/overrides/TumblerCombo.h"

using namespace Engine;

namespace Tambrel::Ua {

std::shared_ptr<DevMenu::ColorModel> ColorTumblerCombo::CreateValueWidgetModel() {
    // The colour to go back to. Otherwise that would be transparent black, where whatever hue is picked stays
    // invisible.
    const auto model = DevMenu::MakeModel<DevMenu::ColorModel>(label, customColor.Get(), customColor.Setter());
    model->SetDefaultColor(customColor.Get());
    return model;
}

std::shared_ptr<DevMenu::SliderModel> SliderTumblerCombo::CreateValueWidgetModel() {
    return DevMenu::MakeSlider(label, customValue.Get(), min, max, customValue.Setter());
}

std::shared_ptr<DevMenu::Vector3Model> Vector3TumblerCombo::CreateValueWidgetModel() {
    return DevMenu::MakeModel<DevMenu::Vector3Model>(label, value.Get(), value.Setter());
}

}  // namespace Tambrel::Ua
