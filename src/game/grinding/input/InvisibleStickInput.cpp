#include "game/grinding/input/InvisibleStickInput.h"

#include "engine/app/Application.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "services/data/DataHub.h"
#include "services/data/GrindablesData.h"

using namespace Engine;

namespace Tambrel {

void InvisibleStickInput::Describe(Describer<InvisibleStickInput>& type) {
    type.Base<StickInput>();
    ENGINE_FIELDS(InvisibleStickInput, touchZoneEvents);
}
ENGINE_REGISTER(InvisibleStickInput);

void InvisibleStickInput::OnEnable() {
    touchZoneEvents->Add(PointerEventKind::Down, {this, &InvisibleStickInput::OnDown});
    touchZoneEvents->Add(PointerEventKind::Up, {this, &InvisibleStickInput::OnUp});
    if (Input::IsPointerHeld()) OnDown({.pressPosition = Input::PointerPosition()});
}

void InvisibleStickInput::OnDisable() {
    if (touchZoneEvents) {
        touchZoneEvents->Remove(PointerEventKind::Down, {this, &InvisibleStickInput::OnDown});
        touchZoneEvents->Remove(PointerEventKind::Up, {this, &InvisibleStickInput::OnUp});
    }
    EndTouch();
}

void InvisibleStickInput::OnDown(const PointerEvent& event) {
    if (IsTouching()) return;
    startPosition = event.pressPosition;
    BeginTouch();
}

void InvisibleStickInput::OnUpdate() {
    if (Input::WasPointerReleased()) EndTouch();
    const Vector2 way = Input::PointerPosition() - startPosition;
    if (IsTouching()) Drag(way / Application::ScreenSize().x * DataHub::Grindables().ControlSensitivity());
}

}  // namespace Tambrel
