#pragma once
#include "engine/canvas/PointerEvents.h"
#include "engine/canvas/RectTransform.h"

namespace DevMenu {

// Dragging it takes the lower edge of a panel along.
class AnchorResizeHandle final : public Engine::Component, public Engine::IDrag {
public:
    static void Describe(Engine::Describer<AnchorResizeHandle>& type);

private:
    void OnDrag(const Engine::PointerEvent& event) override;

    Engine::Ref<Engine::RectTransform> panel;  // set in the scene
};

}  // namespace DevMenu
