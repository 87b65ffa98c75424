#include "devmenu/views/WidgetView.h"

using namespace Engine;

namespace DevMenu {

void WidgetView::Describe(Describer<WidgetView>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(WidgetView, label);
}

void WidgetView::SetOutline(const Colour& colour, const Vector2& distance) {
    if (label && label->OutlineColour().a > 0) label->SetOutline(colour, distance);
}

void WidgetView::Bind(const std::shared_ptr<WidgetModel>& model) {
    model->widgetInstance = this;
    Init(model);
}

void WidgetView::SetLabel(const std::string& text) {
    if (label) label->SetText(text);
}

void WidgetView::Keep(const std::shared_ptr<WidgetModel>& model) {
    controls.End();
    shown = model;
    if (const auto* labelled = dynamic_cast<const LabelledModel*>(model.get())) SetLabel(labelled->Label());
}

}  // namespace DevMenu
