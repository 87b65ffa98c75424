#include "devmenu/views/ColorView.h"

using namespace Engine;

namespace DevMenu {

void ColorView::Describe(Describer<ColorView>& type) {
    type.Base<FoldingView>();
    type.Field("colorEditorObject", &ColorView::editorObject);
    ENGINE_FIELDS(ColorView, colorPicker, alphaSlider, revertButton);
}
ENGINE_REGISTER(ColorView);

void ColorView::Init(const std::shared_ptr<WidgetModel>& given) {
    auto* accepted = Accept<ColorModel>(given);
    if (!accepted) return;
    model = accepted;
    SetColor(model->Value());
    SetEditorState(!model->IsCollapsed());
    controls.Add(alphaSlider->Changed, [this](float alpha) { colorPicker->SetValueAlpha(alpha); });
    controls.Add(colorPicker->Changed, [this](const Colour& colour) { model->SetValue(colour); });
    controls.Add(header->Clicked, [this] { model->SetIsCollapsed(!model->IsCollapsed()); });
    controls.Add(revertButton->Clicked, {this, &ColorView::RevertColor});
}

void ColorView::SetColor(const Colour& colour) {
    colorPicker->SetValue(colour);
    alphaSlider->SetValue(colour.a);
}

void ColorView::RevertColor() {
    if (model) model->SetValue(model->DefaultColor());
}

}  // namespace DevMenu
