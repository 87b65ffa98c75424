#include "game/grinding/input/VisibleStickInput.h"

#include "engine/canvas/Canvas.h"

using namespace Engine;

namespace Tambrel {

void VisibleStickInput::Describe(Describer<VisibleStickInput>& type) {
    type.Base<StickInput>();
    ENGINE_FIELDS(VisibleStickInput, knobRoot, knobEvents, knobContainer);
}
ENGINE_REGISTER(VisibleStickInput);

void VisibleStickInput::OnEnable() {
    knobEvents->Add(PointerEventKind::Down, {this, &VisibleStickInput::OnDown});
    knobEvents->Add(PointerEventKind::Drag, {this, &VisibleStickInput::OnDrag});
    knobEvents->Add(PointerEventKind::Up, {this, &VisibleStickInput::OnUp});
}

void VisibleStickInput::OnDisable() {
    if (knobEvents) {
        knobEvents->Remove(PointerEventKind::Down, {this, &VisibleStickInput::OnDown});
        knobEvents->Remove(PointerEventKind::Drag, {this, &VisibleStickInput::OnDrag});
        knobEvents->Remove(PointerEventKind::Up, {this, &VisibleStickInput::OnUp});
    }
    OnUp({});
}

void VisibleStickInput::OnDrag(const PointerEvent& event) {
    // Measured on the canvas, so that the knob stays under the finger on every phone.
    const auto from = Canvas::PointUnder(event.pressPosition, *knobContainer);
    const auto to = Canvas::PointUnder(event.position, *knobContainer);
    if (!from || !to) return;
    const float radius = knobContainer->Size().x / 2;
    const Vector2 pull = (*to - *from) / radius;
    Drag(pull);
    knobRoot->SetLocalPosition(Vector3(pull / std::max(glm::length(pull), 1.0f) * radius, 0));
}

void VisibleStickInput::OnUp(const PointerEvent&) {
    if (knobRoot) knobRoot->SetLocalPosition(Vector3(0));
    EndTouch();
}

}  // namespace Tambrel
