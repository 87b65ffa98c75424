#include "kit_templates/roulette/RouletteElement.h"

#include "attractions/prizes/RouletteUtil.h"
#include "engine/canvas/Image.h"
#include "engine/drawing/ParticleSystem.h"
#include "engine/text/Label.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Kit {

void RouletteElement::Describe(Describer<RouletteElement>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(RouletteElement, root, backImage, activeIcon, claimedIcon, textInfo, availableRoot, claimedRoot,
                  idleRewardEffect);
}
ENGINE_REGISTER(RouletteElement);

void RouletteElement::OnDisable() { Tweens::Kill(this); }

void RouletteElement::Initialize(std::shared_ptr<Kit::RouletteReward> rouletteReward) {
    reward = std::move(rouletteReward);
    root->SetActive(reward != nullptr);
    if (!reward) return;
    activeIcon->SetSprite(reward->rewardSprite);
    claimedIcon->SetSprite(reward->rewardInactiveSprite);
    textInfo->Owner().SetActive(reward->rewardType == RouletteRewardType::Money);
    textInfo->SetText(std::to_string(reward->rewardAmount));
}

void RouletteElement::RefreshVisual() {
    if (!reward) return;
    RouletteUtil::SetObjectActive(*availableRoot, reward->isActive);
    RouletteUtil::SetObjectActive(*claimedRoot, !reward->isActive);
}

void RouletteElement::ShowWinEffect() { idleRewardEffect->Play(); }
void RouletteElement::HideWinEffect() { idleRewardEffect->Stop(); }
void RouletteElement::SetBackColor(const Colour& color) { backImage->colour = color; }

}  // namespace Kit
