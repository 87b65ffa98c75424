#pragma once
#include "devmenu/models/ChoiceModels.h"
#include "devmenu/views/WidgetView.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/DropDown.h"
#include "engine/canvas/Toggle.h"

namespace DevMenu {

class TumblerView final : public WidgetView {
public:
    static void Describe(Engine::Describer<TumblerView>& type);

    void Init(const std::shared_ptr<WidgetModel>& model) override;
    void SetState(bool isOn);

private:
    Engine::Ref<Engine::SceneObject> onIndicator, offIndicator;
    Engine::Ref<Engine::Button> button;
};

class RadioView final : public WidgetView {
public:
    static void Describe(Engine::Describer<RadioView>& type);

    void Init(const std::shared_ptr<WidgetModel>& model) override;
    void SetOptions(const std::vector<std::string>& options);
    void SetToggleOn(int index);  // nothing for one that isn't there

private:
    // Set in the template
    Engine::Ref<Engine::Toggle> toggleTemplate;
    Engine::Ref<Engine::ToggleGroup> toggleGroup;

    std::vector<Engine::Ref<Engine::Toggle>> toggles;
    RadioModel* radioModel = nullptr;
};

class SwitchView final : public WidgetView {
public:
    static void Describe(Engine::Describer<SwitchView>& type);

    void Init(const std::shared_ptr<WidgetModel>& model) override;
    void Show(const SwitchModel& model);

private:
    Engine::Ref<Engine::Label> value;
    Engine::Ref<Engine::Button> leftButton, rightButton;
};

class DropdownView final : public WidgetView {
public:
    static void Describe(Engine::Describer<DropdownView>& type);

    void Init(const std::shared_ptr<WidgetModel>& model) override;
    // The list holds its index within the options; the model doesn't hear of that.
    void SetOptions(const std::vector<std::string>& options);
    void SetIndex(int index);

private:
    Engine::Ref<Engine::DropDown> dropdown;  // set in the template
    bool isFollowingModel = false;
};

}  // namespace DevMenu
