#include "devmenu/models/MakeModels.h"

using namespace Engine;

namespace DevMenu {

std::shared_ptr<ButtonModel> MakeButton(std::string label, std::string text, Delegate<> onClick) {
    const auto model = std::make_shared<ButtonModel>();
    model->SetLabel(std::move(label));
    model->SetButton(std::move(text));
    model->onClick = std::move(onClick);
    return model;
}

std::shared_ptr<DropdownModel> MakeDropdown(std::string label, std::vector<std::string> options, int index,
                                            Delegate<int> onIndexChange) {
    const auto model = MakeModel<DropdownModel>(std::move(label), index, nullptr);
    model->SetOptions(std::move(options));
    model->onIndexChange = std::move(onIndexChange);
    return model;
}

std::shared_ptr<SliderModel> MakeSlider(std::string label, float value, float min, float max,
                                        Delegate<float> onChange) {
    const auto model = MakeModel<SliderModel>(std::move(label), value, std::move(onChange));
    model->SetMax(max);
    model->SetMin(min);
    return model;
}

std::shared_ptr<SeparatorModel> MakeSeparator(std::string label) {
    const auto model = std::make_shared<SeparatorModel>();
    model->SetLabel(std::move(label));
    return model;
}

}  // namespace DevMenu
