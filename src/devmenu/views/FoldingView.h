#pragma once
#include "devmenu/views/WidgetView.h"
#include "engine/canvas/Button.h"

namespace DevMenu {

// A row that grows by an editor when its head is tapped.
class FoldingView : public WidgetView {
public:
    static void Describe(Engine::Describer<FoldingView>& type);

    void SetEditorState(bool isShown);

protected:
    // Set in the template
    Engine::Ref<Engine::Button> header;
    Engine::Ref<Engine::SceneObject> editorObject;

private:
    float initialHeight = 0, expandedHeight = 0;
};

}  // namespace DevMenu
