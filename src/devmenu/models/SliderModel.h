#pragma once
#include "devmenu/models/WidgetModel.h"

namespace DevMenu {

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
    bool ShowValue() override;

    float minValue = 0, maxValue = 1;
    bool wholeNumbers = false;
};

}  // namespace DevMenu
