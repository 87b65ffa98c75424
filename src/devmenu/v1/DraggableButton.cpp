/*
 * Tells a tap from a drag by whether it listens to the button: dragging ends the subscription, and
 * the end of the drag or a new enabling starts it again.
 */
#include "devmenu/v1/DraggableButton.h"

#include "engine/canvas/Canvas.h"
#include "engine/scene/Need.h"

using namespace Engine;

namespace DevMenu::V1 {

ENGINE_REGISTER(DraggableButton);

Engine::Image& DraggableButton::Image() const { return Need<Engine::Image>(*this); }

// Goes back to the colour that OnWake stored, so OnWake must have run first.
void DraggableButton::SetImageVisible(bool isVisible) { Image().colour = isVisible ? imageStartColor : Colour::Clear; }

void DraggableButton::OnWake() {
    imageStartColor = Image().colour;
    button = &Need<Button>(*this);
}

void DraggableButton::ListenToTaps() {
    tap = button->Clicked.Subscribe([this] { OnClick.Raise(); });
}

void DraggableButton::OnDrag(const PointerEvent& event) {
    tap.End();
    const RectTransform* parent = RectTransform::From(Pose().Parent());
    const auto point = parent ? Canvas::PointUnder(event.position, *parent) : std::nullopt;
    // With a parent area from (-100, -50) to (100, 50), the point (120, 20) becomes (100, 20).
    // Without a parent or a point the button stays where it is.
    if (point) Pose().SetLocalPosition({glm::clamp(*point, parent->Area().min, parent->Area().max), 0});
}

}  // namespace DevMenu::V1
