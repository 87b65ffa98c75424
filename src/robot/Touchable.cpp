#include "robot/Touchable.h"

#include "engine/app/Application.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Canvases.h"
#include "engine/canvas/Graphic.h"
#include "engine/drawing/Camera.h"
#include "engine/text/Label.h"

using namespace Engine;

namespace Tambrel {

Vector2 MiddleOf(const SceneObject& object) {
    const auto* area = dynamic_cast<const RectTransform*>(&object.Pose());
    const Vector3 middle = area ? area->PointToWorld({area->Area().Centre(), 0}) : object.Pose().Position();
    Canvas* canvas = Canvas::Above(object.Pose());
    const Camera* camera = canvas ? canvas->Root().ShownBy() : Camera::All().empty() ? nullptr : Camera::All().front();
    if (!camera) throw InvalidOperation("No camera shows \"" + object.Name() + "\".");
    return camera->WorldToScreen(middle);
}

bool CanBeTouched(const Button& button) {
    if (!button.IsInteractable()) return false;
    const Vector2 pixel = MiddleOf(button.Owner()), screen = Application::ScreenSize();
    if (pixel.x < 0 || pixel.y < 0 || pixel.x > screen.x || pixel.y > screen.y) return false;
    const Graphic* touched = Canvases::Touched(pixel);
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
