#include "robot/Touchable.h"

#include "engine/canvas/Button.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Canvases.h"
#include "engine/canvas/Graphic.h"
#include "engine/drawing/Camera.h"
#include "engine/text/Label.h"

using namespace Engine;

namespace Tambrel {

Vector2 MiddleOf(const SceneObject& object) {
    if (const std::optional<Vector2> pixel = Canvases::MiddleOf(object)) return *pixel;
    if (Canvas::Above(object.Pose()) || Camera::All().empty()) {
        throw InvalidOperation("No camera shows \"" + object.Name() + "\".");
    }
    return Vector2(Camera::All().front()->WorldToScreen(object.Pose().Position()));
}

bool CanBeTouched(const Button& button) {
    const Graphic* touched = button.IsInteractable() ? Canvases::TouchedOn(button.Owner()) : nullptr;
    return touched && touched->GetAbove<Button>() == &button;
}

const Button* TouchableButton(const std::string& nameOrText) {
    for (const Button* button : SceneObject::FindAll<Button>()) {
        const Transform* parent = button->Pose().Parent();
        const bool isMeant = button->Name() == nameOrText || (parent && parent->Name() == nameOrText) ||
                             std::ranges::count(button->Owner().GetAllBelow<Label>(), nameOrText, &Label::Text) > 0;
        if (isMeant && CanBeTouched(*button)) return button;
    }
    return nullptr;
}

}  // namespace Tambrel
