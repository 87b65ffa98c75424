#include "services/data/rewards/TicketsRewardItem.h"

#include "engine/drawing/Picture.h"
#include "engine/resources/Resources.h"
#include "services/ServicesHub.h"
#include "services/ads/RewardedVideoRewards.h"
#include "services/assets/Paths.h"
#include "services/player/ICurrencyService.h"

using namespace Engine;

namespace Tambrel {

void TicketsRewardItem::Describe(Describer<TicketsRewardItem>& type) { ENGINE_FIELDS(TicketsRewardItem, rewardAmount); }

std::shared_ptr<Picture> TicketsRewardItem::GetIcon() const {
    return Resources::Load<Picture>(Paths::Common::TextureTickets);
}

std::string TicketsRewardItem::GetRewardName() const { return RewardedVideoRewards::GetWithTicketsCount(rewardAmount); }

bool TicketsRewardItem::TryGive() const {
    ServicesHub::Instance().CurrencyService().EarnMoney(rewardAmount);
    return true;
}

}  // namespace Tambrel
