#include "ui/screens/result/StarsResultController.h"

#include "engine/tweens/Tweens.h"
#include "game/sounds/AudioKeys.h"
#include "services/ServicesHub.h"
#include "services/feedback/ISoundsService.h"
#include "ui/screens/result/Star.h"

using namespace Engine;

namespace Tambrel {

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
