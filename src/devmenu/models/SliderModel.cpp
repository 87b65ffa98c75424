#include "devmenu/models/SliderModel.h"

#include "devmenu/views/SliderView.h"

#include <algorithm>
#include <cmath>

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
    ShowRange();
}

void SliderModel::SetMax(float max) {
    maxValue = max;
    ShowRange();
}

void SliderModel::SetWholeNumbers(bool whole) {
    wholeNumbers = whole;
    ShowRange();
}

float SliderModel::Fitted(float wanted) const {
    if (!Bound<SliderView>()) return wanted;
    const float within = std::clamp(wanted, minValue, std::max(minValue, maxValue));
    return wholeNumbers ? std::round(within) : within;
}

void SliderModel::ShowRange() {
    ShowValue();
    SetValue(Value());  // fits it
}

bool SliderModel::ShowValue() {
    auto* view = Bound<SliderView>();
    if (view) view->Show(*this);
    return view;
}

}  // namespace DevMenu
