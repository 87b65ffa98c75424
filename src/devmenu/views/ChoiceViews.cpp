#include "devmenu/views/ChoiceViews.h"

#include "engine/scene/Need.h"
#include "engine/scene/TreeCopy.h"

using namespace Engine;

namespace DevMenu {

void TumblerView::Describe(Describer<TumblerView>& type) {
    type.Base<WidgetView>();
    ENGINE_FIELDS(TumblerView, button, onIndicator, offIndicator);
}
ENGINE_REGISTER(TumblerView);

void TumblerView::Init(const std::shared_ptr<WidgetModel>& given) {
    auto* model = Accept<TumblerModel>(given);
    if (!model) return;
    SetState(model->Value());
    controls.Add(button->Clicked, [model] { model->SetValue(!model->Value()); });
}

void TumblerView::SetState(bool isOn) {
    onIndicator->SetActive(isOn);
    offIndicator->SetActive(!isOn);
}

void RadioView::Describe(Describer<RadioView>& type) {
    type.Base<WidgetView>();
    ENGINE_FIELDS(RadioView, toggleTemplate, toggleGroup);
}
ENGINE_REGISTER(RadioView);

void RadioView::Init(const std::shared_ptr<WidgetModel>& given) {
    auto* model = Accept<RadioModel>(given);
    if (!model) return;
    radioModel = model;
    SetOptions(model->Options());
    SetToggleOn(model->Value());
}

void RadioView::SetOptions(const std::vector<std::string>& options) {
    while (toggles.size() < options.size()) {
        Toggle& toggle = Instantiate(*toggleTemplate, &toggleGroup->Pose());
        toggle.SetOn(false);
        toggle.SetGroup(toggleGroup);
        toggle.Changed.Add([this, index = static_cast<int>(toggles.size())](bool isOn) {
            if (isOn && radioModel) radioModel->SetValue(index);
        });
        toggles.push_back(&toggle);
    }
    for (; toggles.size() > options.size(); toggles.pop_back()) toggles.back()->Owner().Destroy();
    for (size_t i = 0; i < options.size(); ++i) NeedBelow<Label>(*toggles[i], true).SetText(options[i]);
}

void RadioView::SetToggleOn(int index) {
    if (index < 0 || index >= std::ssize(toggles)) return;
    // The group knows only the toggles in sight, and this tab may be closed.
    for (size_t i = 0; i < toggles.size(); ++i) toggles[i]->SetOn(i == static_cast<size_t>(index));
}

void SwitchView::Describe(Describer<SwitchView>& type) {
    type.Base<WidgetView>();
    ENGINE_FIELDS(SwitchView, value, leftButton, rightButton);
}
ENGINE_REGISTER(SwitchView);

void SwitchView::Init(const std::shared_ptr<WidgetModel>& given) {
    auto* model = Accept<SwitchModel>(given);
    if (!model) return;
    Show(*model);
    controls.Add(leftButton->Clicked, [model] { model->SetValue(model->Value() - 1); });
    controls.Add(rightButton->Clicked, [model] { model->SetValue(model->Value() + 1); });
}

void SwitchView::Show(const SwitchModel& model) { value->SetText(model.ChosenOption() ? *model.ChosenOption() : ""); }

void DropdownView::Describe(Describer<DropdownView>& type) {
    type.Base<WidgetView>();
    ENGINE_FIELDS(DropdownView, dropdown);
}
ENGINE_REGISTER(DropdownView);

void DropdownView::Init(const std::shared_ptr<WidgetModel>& given) {
    auto* model = Accept<DropdownModel>(given);
    if (!model) return;
    SetOptions(model->Options());
    SetIndex(model->Value());
    controls.Add(dropdown->Changed, [this, model](int index) {
        if (!isFollowingModel) model->SetValue(index);
    });
}

void DropdownView::SetOptions(const std::vector<std::string>& options) {
    isFollowingModel = true;
    dropdown->SetOptions(options);
    isFollowingModel = false;
}

void DropdownView::SetIndex(int index) {
    isFollowingModel = true;
    dropdown->SetValue(index);
    isFollowingModel = false;
}

}  // namespace DevMenu
