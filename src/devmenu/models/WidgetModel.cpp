/*
 * Finds the view that a model may update, and keeps a model's caption in step with it.
 */
#include "devmenu/models/WidgetModel.h"

#include "devmenu/views/WidgetView.h"

using namespace Engine;

namespace DevMenu {

// A view that doesn't report showing this model counts as none, so it isn't updated.
WidgetView* WidgetModel::BoundView() const {
    WidgetView* view = widgetInstance.Get();
    return view && view->Shows(*this) ? view : nullptr;
}

void LabelledModel::Describe(Describer<LabelledModel>& type) {
    type.Base<WidgetModel>().Property<std::string>("Label", &LabelledModel::Label, &LabelledModel::SetLabel);
}

void LabelledModel::SetLabel(std::string text) {
    label = std::move(text);
    if (auto* view = Bound<WidgetView>()) view->SetLabel(label);
}

}  // namespace DevMenu
