#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class CanvasGroup;
}

namespace Kit {

// The panel that offers the looks of an item, as far as its coming and going is concerned.
class UnlockPanelBase : public Engine::Component {
public:
    static void Describe(Engine::Describer<UnlockPanelBase>& type);

    void Show();
    void Hide(bool isAnimated);  // it takes no more touches either way

protected:
    // Set in the template
    Engine::Ref<Engine::CanvasGroup> canvasGroup;
    Engine::Ref<Engine::Transform> variantCellsRoot;
};

}  // namespace Kit
