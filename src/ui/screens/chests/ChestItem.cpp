#include "ui/screens/chests/ChestItem.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/drawing/ParticleSystem.h"
#include "engine/tweens/Tweens.h"
#include "services/data/rewards/IRewardItem.h"

using namespace Engine;

namespace Tambrel {

void ChestItem::Describe(Describer<ChestItem>& type) {
    type.Base<Kit::ChestItemBase>();
    ENGINE_FIELDS(ChestItem, iconsRootCanvasGroup);
}
ENGINE_REGISTER(ChestItem);

void ChestItem::OnWake() {
    iconsRootCanvasGroup->Pose().SetLocalScale(Vector3(0));
    iconsRootCanvasGroup->alpha = 0;
}

void ChestItem::Open(std::shared_ptr<const IRewardItem> item, Delegate<> onAnimationOpened) {
    constexpr float openingSeconds = 2, prizeSeconds = 0.5f;
    BeginOpening();
    Tweens::Sequence()
        .AppendInterval(openingSeconds)
        .AppendCallback([this, item, onAnimationOpened] {
            confetti->Play();
            onAnimationOpened();
            if (item->IsTicketsReward()) ShowAmount(item->GetIcon(), item->RewardAmount());
            else ShowItem(item->GetIcon());
        })
        .Append(Tweens::For(iconsRootCanvasGroup).ScaleTo(1, prizeSeconds).Eased(Ease::OutBack))
        .Join(Tweens::For(iconsRootCanvasGroup).FadeTo(1, prizeSeconds).Eased(Ease::OutQuint))
        .Tagged(this);
}

}  // namespace Tambrel
