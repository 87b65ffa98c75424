#include "devmenu/models/SliderModel.h"

#include "devmenu/views/SliderView.h"

using namespace Engine;

namespace DevMenu {

void SliderModel::Describe(Describer<SliderModel>& type) {
    type.Base<LabelledModel>();
    type.Property<float>("Min", &SliderModel::Min, &SliderModel::SetMin);
    type.Property<float>("Max", &SliderModel::Max, &SliderModel::SetMax);
    type.Property<float>("Value", &SliderModel::Value, &SliderModel::SetValue);
    type.Property<bool>("WholeNumbers", &SliderModel::WholeNumbers, &SliderModel::SetWholeNumbers);
}
const Class& SliderModel::GetClass() const { return ClassOf<SliderModel>(); }

void SliderModel::SetMin(float min) {
    minValue = min;
    ShowValue();
}

void SliderModel::SetMax(float max) {
    maxValue = max;
    ShowValue();
}

void SliderModel::SetWholeNumbers(bool whole) {
    wholeNumbers = whole;
    ShowValue();
}

bool SliderModel::ShowValue() {
    auto* view = Bound<SliderView>();
    if (view) view->Show(*this);
    return view;
}

}  // namespace DevMenu
