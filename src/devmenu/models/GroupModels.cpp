#include "devmenu/models/GroupModels.h"

#include "devmenu/DevContent.h"
#include "devmenu/views/GroupViews.h"

using namespace Engine;

namespace DevMenu {

const Class& SeparatorModel::GetClass() const { return ClassOf<SeparatorModel>(); }

void WidgetGroupModel::Describe(Describer<WidgetGroupModel>& type) {
    type.Base<LabelledModel>();
    type.Property<bool>("IsCollapsed", &WidgetGroupModel::IsCollapsed, &WidgetGroupModel::SetIsCollapsed);
}
const Class& WidgetGroupModel::GetClass() const { return ClassOf<WidgetGroupModel>(); }

void WidgetGroupModel::SetIsCollapsed(bool collapsed) {
    isCollapsed = collapsed;
    if (auto* view = Bound<WidgetGroupView>()) {
        view->ShowGroup(!collapsed);
        onChange(collapsed);
    }
}

bool WidgetGroupModel::Add(const std::shared_ptr<WidgetModel>& widget) {
    const auto* view = Bound<WidgetGroupView>();
    return view && DevContent::Instance().AddWidget(widget, view->Container());
}

}  // namespace DevMenu
