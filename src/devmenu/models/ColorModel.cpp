#include "devmenu/models/ColorModel.h"

#include "devmenu/views/ColorView.h"

using namespace Engine;

namespace DevMenu {

void ColorModel::Describe(Describer<ColorModel>& type) {
    type.Base<LabelledModel>();
    type.Property<Colour>("Value", &ColorModel::Value, &ColorModel::SetValue);
    type.Property<Colour>("DefaultColor", &ColorModel::DefaultColor, &ColorModel::SetDefaultColor);
    type.Property<bool>("IsCollapsed", &ColorModel::IsCollapsed, &ColorModel::SetIsCollapsed);
}
const Class& ColorModel::GetClass() const { return ClassOf<ColorModel>(); }

void ColorModel::SetIsCollapsed(bool collapsed) {
    isCollapsed = collapsed;
    if (auto* view = Bound<ColorView>()) view->SetEditorState(!collapsed);
}

bool ColorModel::ShowValue() {
    auto* view = Bound<ColorView>();
    if (view) view->SetColor(Value());
    return view;
}

}  // namespace DevMenu
