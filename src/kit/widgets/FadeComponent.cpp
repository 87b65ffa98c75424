#include "kit/widgets/FadeComponent.h"

#include "engine/canvas/Image.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Kit {

void FadeComponent::Describe(Describer<FadeComponent>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(FadeComponent, image, fadeInCurve, fadeOutCurve, duration);
}
ENGINE_REGISTER(FadeComponent);

void FadeComponent::OnStart() { image->catchesTouches = Tweens::IsTweening(this); }

void FadeComponent::DoFade(float alpha, const Curve& curve, Delegate<> onEnd) {
    Tweens::Kill(this, true);
    // Its callback may have begun another, such as the way back out, which would fight this one for the image.
    Tweens::Kill(this, true);
    Tweens::Kill(this);
    image->catchesTouches = true;
    Tweens::For(image).FadeTo(alpha, duration).Eased(curve).Tagged(this).Then([this, onEnd] {
        image->catchesTouches = false;
        onEnd();
    });
}

}  // namespace Kit
