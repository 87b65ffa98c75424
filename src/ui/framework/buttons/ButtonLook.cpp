#include "ui/framework/buttons/ButtonLook.h"

#include "engine/canvas/Button.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/resources/Resources.h"
#include "engine/scene/Transform.h"

using namespace Engine;

namespace Tambrel {

void ButtonLook::Describe(Describer<ButtonLook>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ButtonLook, body, content, offSprite, sinkDepth);
}
ENGINE_REGISTER(ButtonLook);

void ButtonLook::OnWake() {
    button = Get<Button>();
    readySprite = body->Sprite();
    pressedSprite = Resources::Load<Picture>(readySprite->Path() + "Pressed");
}

void ButtonLook::OnUpdate() {
    Show(!button->isInteractable ? State::Off : button->IsPressed() ? State::Pressed : State::Ready);
}

void ButtonLook::Show(State newState) {
    if (newState == state) return;
    const float sunkBefore = state == State::Pressed ? sinkDepth : 0;
    const float sunk = newState == State::Pressed ? sinkDepth : 0;
    state = newState;
    body->SetSprite(state == State::Off ? offSprite : state == State::Pressed ? pressedSprite : readySprite);
    Transform& pose = content->Pose();
    pose.SetLocalPosition(pose.LocalPosition() + Vector3(0, sunkBefore - sunk, 0));
    content->alpha = state == State::Off ? 0.55f : 1;
}

}  // namespace Tambrel
