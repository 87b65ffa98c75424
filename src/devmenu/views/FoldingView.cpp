#include "devmenu/views/FoldingView.h"

#include "engine/canvas/LayoutElement.h"

using namespace Engine;

namespace DevMenu {

void FoldingView::Describe(Describer<FoldingView>& type) {
    type.Base<WidgetView>();
    ENGINE_FIELDS(FoldingView, header, initialHeight, expandedHeight);
}

void FoldingView::SetEditorState(bool isShown) {
    editorObject->SetActive(isShown);
    if (auto* element = Get<LayoutElement>()) element->min.y = isShown ? expandedHeight : initialHeight;
}

}  // namespace DevMenu
