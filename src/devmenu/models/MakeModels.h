#pragma once
#include "devmenu/models/ButtonModels.h"
#include "devmenu/models/ChoiceModels.h"
#include "devmenu/models/GroupModels.h"
#include "devmenu/models/SliderModel.h"

// Models with all that they usually need, in one line.

namespace DevMenu {

// For those with one value: MakeModel<TumblerModel>("Sound", true, onChange).
template <class Model>
std::shared_ptr<Model> MakeModel(std::string label, const std::decay_t<decltype(std::declval<Model>().Value())>& value,
                                 decltype(Model::onChange) onChange) {
    const auto model = std::make_shared<Model>();
    model->SetLabel(std::move(label));
    model->SetValue(value);
    model->onChange = std::move(onChange);
    return model;
}

std::shared_ptr<ButtonModel> MakeButton(std::string label, std::string text, Engine::Delegate<> onClick);
std::shared_ptr<DropdownModel> MakeDropdown(std::string label, std::vector<std::string> options, int index,
                                            Engine::Delegate<int> onIndexChange);
std::shared_ptr<SliderModel> MakeSlider(std::string label, float value, float min, float max,
                                        Engine::Delegate<float> onChange);
std::shared_ptr<SeparatorModel> MakeSeparator(std::string label);

}  // namespace DevMenu
