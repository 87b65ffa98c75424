#include "ui/screens/roulette/RouletteElement.h"

#include "attractions/prizes/RouletteUtil.h"
#include "engine/canvas/Image.h"
#include "engine/drawing/ParticleSystem.h"
#include "engine/text/Label.h"
#include "services/ServicesHub.h"
#include "services/assets/IAssetServices.h"
#include "services/assets/ScreenAssets.h"
#include "services/shop/IShopService.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

void RouletteElement::RewardVisual::Describe(Describer<RewardVisual>& type) {
    ENGINE_FIELDS(RewardVisual, type, root, activeIcon, claimedIcon, textInfo, availableRoot, claimedRoot);
}

void RouletteElement::Describe(Describer<RouletteElement>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(RouletteElement, back, rewardVisuals, idleRewardEffect);
}
ENGINE_REGISTER(RouletteElement);

void RouletteElement::RefreshVisual() {
    using Kit::RouletteUtil::SetObjectActive;
    const auto visual =
        reward ? std::ranges::find(rewardVisuals, reward->Type(), &RewardVisual::type) : rewardVisuals.end();
    const bool hasVisual = visual != rewardVisuals.end();
    // Several kinds may share their objects.
    for (const RewardVisual& other : rewardVisuals) {
        SetObjectActive(*other.root, hasVisual && (other.type == visual->type || other.root == visual->root));
    }
    if (!hasVisual) return;

    const bool isAvailable = reward->IsAvailable(ServicesHub::Instance().ShopService());
    SetObjectActive(*visual->availableRoot, isAvailable);
    if (visual->claimedRoot) SetObjectActive(*visual->claimedRoot, !isAvailable);

    const auto* tickets = dynamic_cast<const CurrencyRouletteRewardInfo*>(reward.get());
    if (visual->textInfo) visual->textInfo->SetText(tickets ? tickets->UiRewardText() : "");
    if (tickets) return;

    const std::shared_ptr<Picture> icon = LoadIcon();
    for (const Ref<Image>& image : {visual->activeIcon, visual->claimedIcon}) {
        if (!image) continue;
        image->SetSprite(icon);
        image->SetEnabled(icon != nullptr);
    }
}

// A stored prize may be one that the shop no longer has.
std::shared_ptr<Picture> RouletteElement::LoadIcon() const {
    ServicesHub& hub = ServicesHub::Instance();
    const InventoryItem item = reward->CreateInventoryItem().value();
    const bool isKnown = std::ranges::count(hub.ShopService().AllItems(), item, &ShopItem::InventoryItem) > 0;
    return isKnown ? hub.AssetServices().Shop().LoadIcon(item) : nullptr;
}

void RouletteElement::SetBackColor(const Colour& colour) { back->colour = colour; }

void RouletteElement::ShowWinEffect() { idleRewardEffect->Play(); }

void RouletteElement::HideWinEffect() { idleRewardEffect->Stop(); }

}  // namespace Tambrel
