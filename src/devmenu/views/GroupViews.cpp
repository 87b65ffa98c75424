#include "devmenu/views/GroupViews.h"

using namespace Engine;

namespace DevMenu {

ENGINE_REGISTER(SeparatorView);

void WidgetGroupView::Describe(Describer<WidgetGroupView>& type) {
    type.Base<WidgetView>();
    ENGINE_FIELDS(WidgetGroupView, header, container, groupObject);
}
ENGINE_REGISTER(WidgetGroupView);

void WidgetGroupView::Init(const std::shared_ptr<WidgetModel>& given) {
    auto* model = Accept<WidgetGroupModel>(given);
    if (!model) return;
    groupModel = model;
    ShowGroup(!model->IsCollapsed());
    controls.Add(header->Clicked, [this] { SetActive(groupModel->IsCollapsed()); });
}

void WidgetGroupView::SetActive(bool isExpanded) {
    if (groupModel) groupModel->SetIsCollapsed(!isExpanded);
}

}  // namespace DevMenu
