#pragma once
#include "attractions/prizes/ShopRewardSlotBase.h"
#include "kit_templates/shop/ThreeItemShopRewardInfo.h"

namespace Kit {

class RewardedVideoAdvertisingButton;

// One offer of the shop. It takes the price or shows the video; the reward is its screen's to give.
class ThreeItemShopRewardSlot final : public ShopRewardSlotBase {
public:
    static void Describe(Engine::Describer<ThreeItemShopRewardSlot>& type);

    void Init(ThreeItemShopRewardInfo slotInfo, Engine::Delegate<const ThreeItemShopRewardInfo&> onOpenSlot,
              std::function<int()> getMoney, Engine::Delegate<int> addMoney, std::string placement);

    const ThreeItemShopRewardInfo& RewardItem() const { return rewardItem; }

    void RefreshLabels();  // after the money has changed
    void Open();           // once, for nothing
    void OpenForMoney();   // when there is enough; an error unless it has a price

private:
    void OnEnable() override;

    int Money() const override { return getMoney ? getMoney() : 0; }
    Engine::SceneObject& VideoButtonObject() const override;

    void PriceButton_OnClick() { OpenForMoney(); }
    void CommonButton_OnClick();

    Engine::Ref<RewardedVideoAdvertisingButton> rewardVideoButton;  // set in the template

    ThreeItemShopRewardInfo rewardItem;
    Engine::Delegate<const ThreeItemShopRewardInfo&> onOpen;
    std::function<int()> getMoney;
    Engine::Delegate<int> addMoney;
};

}  // namespace Kit
