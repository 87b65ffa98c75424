#include "devmenu/views/SliderView.h"

#include "engine/core/Text.h"

using namespace Engine;

namespace DevMenu {

void SliderView::Describe(Describer<SliderView>& type) {
    type.Base<WidgetView>();
    ENGINE_FIELDS(SliderView, currentValue, slider);
}
ENGINE_REGISTER(SliderView);

void SliderView::Init(const std::shared_ptr<WidgetModel>& given) {
    auto* model = Accept<SliderModel>(given);
    if (!model) return;
    Show(*model);
    controls.Add(slider->Changed, [this, model](float value) {
        if (isFollowingModel) return;
        currentValue->SetText(ToText(value));
        if (!AboutEqual(value, model->Value())) model->SetValue(value);
    });
}

void SliderView::Show(const SliderModel& model) {
    isFollowingModel = true;
    slider->SetRange(model.Min(), model.Max());
    slider->SetWholeNumbers(model.WholeNumbers());
    slider->SetValue(model.Value());
    isFollowingModel = false;
    currentValue->SetText(ToText(slider->Value()));
}

}  // namespace DevMenu
