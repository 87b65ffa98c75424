#pragma once
#include "devmenu/models/WidgetModel.h"

namespace DevMenu {

// While it is shown, a new value or range leaves the value where the slider can stand. Before that, value and range may
// be set in any order.
class SliderModel : public ValueModel<float> {
public:
    static void Describe(Engine::Describer<SliderModel>& type);
    const Engine::Class& GetClass() const override;

    float Min() const { return minValue; }
    void SetMin(float min);
    float Max() const { return maxValue; }
    void SetMax(float max);
    bool WholeNumbers() const { return wholeNumbers; }
    void SetWholeNumbers(bool whole);

private:
    float Fitted(float wanted) const override;
    bool ShowValue() override;
    void ShowRange();

    float minValue = 0, maxValue = 1;
    bool wholeNumbers = false;
};

}  // namespace DevMenu
