#pragma once
#include "attractions/prizes/ShopRewardSlotBase.h"
#include "game/prizes/MetaShopRewardsFactory.h"
#include "services/ads/AdPlacements.h"

namespace Tambrel {

class CancellableRewardVideoButton;
class IGameEventService;

// One offer of the stall. It takes the price or shows the video, and gives the reward.
class MetaShopRewardSlot final : public Kit::ShopRewardSlotBase {
public:
    static void Describe(Engine::Describer<MetaShopRewardSlot>& type);

    static constexpr const char* RewardedVideoPlacement = RewardedVideoPlacements::MetaShop;

    void Init(const MetaShopRewardsFactory::SlotInfo& slotInfo, Engine::Delegate<MetaShopRewardSlot&> onOpenSlot);
    void UpdateRewardView();
    void OpenForMoney();  // nothing is spent unless the reward can be given; an error unless it has a price

    const std::shared_ptr<const IRewardItem>& RewardItem() const { return rewardItem; }

private:
    void OnWake() override;
    void OnEnable() override;

    int Money() const override;
    Engine::SceneObject& VideoButtonObject() const override;

    void PriceButton_OnClick() { OpenForMoney(); }
    void CommonButton_OnClick();
    void OpenForVideo();

    Engine::Ref<CancellableRewardVideoButton> rewardVideoButton;  // set in the template

    ICurrencyService* currencyService = nullptr;
    IGameEventService* gameEventService = nullptr;
    std::shared_ptr<const IRewardItem> rewardItem;
    Engine::Delegate<MetaShopRewardSlot&> onOpen;
};

}  // namespace Tambrel
