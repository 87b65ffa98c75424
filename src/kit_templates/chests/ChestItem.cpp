#include "kit_templates/chests/ChestItem.h"

#include "engine/drawing/ParticleSystem.h"
#include "engine/tweens/Tweens.h"
#include "kit_templates/chests/FitHeightToPicture.h"

using namespace Engine;

namespace Kit {

void ChestItem::Describe(Describer<ChestItem>& type) {
    type.Base<ChestItemBase>();
    ENGINE_FIELDS(ChestItem, prizeTransform, prizeShowDuration);
}
ENGINE_REGISTER(ChestItem);

void ChestItem::Initialize() {
    ChestItemBase::Initialize();
    isOpening = false;
}

void ChestItem::Open(std::shared_ptr<Picture> prize, Delegate<> onAnimationOpened, int amount) {
    constexpr float openingSeconds = 1;
    if (!prize) prize = prizeIcon->Sprite();
    BeginOpening();
    isOpening = true;
    const auto opened = [this, prize, onAnimationOpened, amount] {
        isOpening = false;
        confetti->Play();
        onAnimationOpened();
        ShowPrize(prize, amount);
    };
    Tweens::DelayedCall(openingSeconds, opened).Unscaled().Tagged(this);
}

void ChestItem::ShowPrize(const std::shared_ptr<Picture>& prize, int amount) {
    if (amount != 0) {
        ShowAmount(prize, amount);
    } else {
        ShowItem(prize);
        FitHeightToPicture(*prizeIcon, prize.get());
    }
    prizeTransform->SetLocalScale(Vector3(0));
    Tweens::For(prizeTransform).ScaleTo(1, prizeShowDuration).Eased(Ease::OutBack);
}

}  // namespace Kit
