#include "devmenu/views/FoldingView.h"

#include "engine/canvas/LayoutElement.h"

using namespace Engine;

namespace DevMenu {

void FoldingView::Describe(Describer<FoldingView>& type) {
    type.Base<WidgetView>().Field("header", &FoldingView::header);
    type.Field("initialHeight", &FoldingView::initialHeight).Field("expandedHeight", &FoldingView::expandedHeight);
}

void FoldingView::SetEditorState(bool isShown) {
    editorObject->SetActive(isShown);
    if (auto* element = Get<LayoutElement>()) element->min.y = isShown ? expandedHeight : initialHeight;
}

}  // namespace DevMenu
