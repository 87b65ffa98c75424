#include "devmenu/looks/SmallLooks.h"

using namespace Engine;

namespace DevMenu {

void PressTint::Describe(Describer<PressTint>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(PressTint, pressed, off);
}
ENGINE_REGISTER(PressTint);

void PressTint::OnWake() {
    control = &Need<Control>(*this);
    face = &Need<Graphic>(*this);
    normal = face->colour;
}

void PressTint::OnLateUpdate() {
    face->colour = !control->isInteractable ? off : control->IsPressed() ? pressed : normal;
}

void ColorSwatch::Describe(Describer<ColorSwatch>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ColorSwatch, picker);
}
ENGINE_REGISTER(ColorSwatch);

void FoldArrow::Describe(Describer<FoldArrow>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(FoldArrow, part);
}
ENGINE_REGISTER(FoldArrow);

void FoldArrow::OnLateUpdate() {
    if (pointsDown == part->IsActiveSelf()) return;
    pointsDown = !pointsDown;
    Pose().SetLocalAngles({0, 0, pointsDown ? -90 : 0});
}

void ActiveTogether::Describe(Describer<ActiveTogether>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ActiveTogether, other);
}
ENGINE_REGISTER(ActiveTogether);

void ActiveTogether::Switch(bool active) {
    if (other) other->SetActive(active);
}

}  // namespace DevMenu
