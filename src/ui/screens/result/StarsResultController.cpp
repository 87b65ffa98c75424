#include "ui/screens/result/StarsResultController.h"

#include "engine/scene/TreeCopy.h"
#include "engine/tweens/Tweens.h"
#include "game/sounds/AudioKeys.h"
#include "services/ServicesHub.h"
#include "services/feedback/ISoundsService.h"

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

void StarsResultController::Describe(Describer<StarsResultController>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(StarsResultController, stars, targetDropStars);
}
ENGINE_REGISTER(StarsResultController);

void StarsResultController::OnWake() { sounds = &ServicesHub::Instance().Sounds(); }

void StarsResultController::Hide() {
    Pose().SetLocalScale(Vector3(0));
    for (const Ref<Star>& star : stars) star->Hide();
}

Sequence StarsResultController::Show(int starsCount) {
    if (starsCount < 0 || starsCount > GetAvailableStarsCount()) throw ArgumentOutOfRange("starsCount");
    const Sequence showing = Tweens::Sequence().Append(Tweens::For(this).ScaleTo(1, 0.5f));
    for (size_t i = 0; i < static_cast<size_t>(starsCount); ++i) {
        showing.Append(stars[i]->Show(0.15f)).AppendCallback([this, i] {
            sounds->Play(AudioKeys::Ui::StarSounds.at(i));
        });
    }
    return showing;
}

Sequence StarsResultController::DropStars(int startIndex, int starsCount, const std::function<void()>& onArrival) {
    if (startIndex < 0 || startIndex >= GetAvailableStarsCount()) throw ArgumentOutOfRange("startIndex");
    if (starsCount < 0 || startIndex + starsCount > GetAvailableStarsCount()) throw ArgumentOutOfRange("starsCount");
    const Sequence dropping = Tweens::Sequence();
    for (auto i = static_cast<size_t>(startIndex); i < static_cast<size_t>(startIndex + starsCount); ++i) {
        dropping.Append(stars[i]->Drop(*targetDropStars, 0.15f, onArrival)).AppendCallback([this, i] {
            sounds->Play(AudioKeys::Ui::StarMiniSounds.at(i));
        });
    }
    return dropping;
}

}  // namespace Tambrel
