#include "ui/screens/result/Star.h"

#include "engine/scene/TreeCopy.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Tambrel {

void Star::Describe(Describer<Star>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(Star, starActive);
}
ENGINE_REGISTER(Star);

Sequence Star::Show(float duration) {
    return Tweens::Sequence()
        .Append(Tweens::For(starActive).ScaleTo(1, duration).Eased(Ease::Linear))
        .AppendCallback([lit = starActive] { Tweens::For(lit).PunchScale(Vector3(0.25f), 0.3f); });
}

Sequence Star::Drop(const Transform& target, float duration, std::function<void()> onArrival) {
    SceneObject& copy = Instantiate(starActive->Owner(), starActive->Parent());
    copy.SetActive(false);
    return Tweens::Sequence()
        .AppendCallback([&copy, lit = starActive] {
            copy.Pose().SetLocalScale(lit->LocalScale());
            copy.SetActive(true);
        })
        .Append(Tweens::For(copy).MoveTo(target.Position(), duration * 0.5f))
        .Append(Tweens::For(copy).ScaleTo(0, duration * 0.5f))
        .AppendCallback([&copy, onArrival] {
            copy.Destroy();
            onArrival();
        });
}

void Star::Hide() {
    Tweens::Kill(starActive);
    starActive->SetLocalScale(Vector3(0));
}

}  // namespace Tambrel
