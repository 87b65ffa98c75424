#pragma once
#include "devmenu/models/GroupModels.h"
#include "devmenu/views/WidgetView.h"
#include "engine/canvas/Button.h"

namespace DevMenu {

class SeparatorView final : public WidgetView {
public:
    static void Describe(Engine::Describer<SeparatorView>& type) { type.Base<WidgetView>(); }

    void Init(const std::shared_ptr<WidgetModel>& model) override { Accept<SeparatorModel>(model); }
};

class WidgetGroupView final : public WidgetView {
public:
    static void Describe(Engine::Describer<WidgetGroupView>& type);

    void Init(const std::shared_ptr<WidgetModel>& model) override;
    void SetActive(bool isExpanded);  // tells the model
    void ShowGroup(bool isExpanded) { groupObject->SetActive(isExpanded); }
    Engine::Transform& Container() const { return *container; }

private:
    // Set in the template
    Engine::Ref<Engine::Transform> container;
    Engine::Ref<Engine::SceneObject> groupObject;
    Engine::Ref<Engine::Button> header;

    WidgetGroupModel* groupModel = nullptr;
};

}  // namespace DevMenu
