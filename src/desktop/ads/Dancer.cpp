#include "desktop/ads/Dancer.h"

#include "engine/canvas/Button.h"
#include "engine/canvas/RectTransform.h"
#include "engine/loop/Time.h"

#include <cmath>
#include <numbers>

using namespace Engine;

namespace Desktop {

void Dancer::Describe(Describer<Dancer>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(Dancer, beatSeconds, beatsAhead, hop, swayDegrees, throb, turnDegreesPerBeat);
}
ENGINE_REGISTER(Dancer);

void Dancer::OnStart() {
    home = RectTransform::Of(*this).AnchoredPosition();
    beats = beatsAhead;
}

void Dancer::OnUpdate() {
    beats += Time::UnscaledDelta() / beatSeconds;
    const float swing = std::sin(beats * std::numbers::pi_v<float>);  // to one side in one beat, back in the next
    const float height = std::abs(swing);

    Vector2 scale(1 + throb * height);
    if (hop > 0) scale *= Vector2(1) + Vector2(0.12f, -0.16f) * std::pow(1 - height, 3.0f);  // squashed on landing
    if (const Button* button = Get<Button>(); button && button->IsPressed()) scale *= 0.93f;

    RectTransform& rect = RectTransform::Of(*this);
    const float degrees = swayDegrees * swing + turnDegreesPerBeat * beats;
    rect.SetAnchoredPosition(home + Vector2(0, hop * height));
    rect.SetLocalRotation(glm::angleAxis(glm::radians(degrees), Vector3(0, 0, 1)));
    rect.SetLocalScale(Vector3(scale, 1));
}

}  // namespace Desktop
