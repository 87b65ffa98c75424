#pragma once
#include "engine/canvas/Button.h"
#include "engine/canvas/Image.h"

namespace DevMenu::V1 {

// A button that can be dragged out of the way. Letting go after that is no tap.
class DraggableButton final : public Engine::Component, public Engine::IDrag, public Engine::IDragEnd {
public:
    static void Describe(Engine::Describer<DraggableButton>& type) { type.Base<Component>(); }

    Engine::Event<> OnClick;

    Engine::Image& Image() const;
    void SetImageVisible(bool isVisible);  // unseen it can still be tapped

private:
    void OnWake() override;
    void OnDrag(const Engine::PointerEvent& event) override;
    void OnDragEnd(const Engine::PointerEvent&) override { ListenToTaps(); }
    void OnEnable() override { ListenToTaps(); }
    void ListenToTaps();

    Engine::Ref<Engine::Button> button;
    Engine::Colour imageStartColor;
    Engine::Subscription tap;
};

}  // namespace DevMenu::V1
