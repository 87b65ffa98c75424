#pragma once
#include "kit_templates/prizes/PrizeScreen.h"
#include "kit_templates/shop/ThreeItemShopScreenSettings.h"

namespace Engine {
class Button;
}

namespace Kit {

class MoneyWidget;
class ThreeItemShopRewardSlot;
class ThreeItemShopView;

// A row of offers before a stall, each to be had once, for money or for a video. When nothing more can be had, a button
// to go on takes their place.
class ThreeItemShopScreenBase : public PrizeScreen {
public:
    static void Describe(Engine::Describer<ThreeItemShopScreenBase>& type);

    // With IThreeItemShopScreenSettings, and an error when they have too few offers. Without any it stays as it is.
    void Initialize(std::shared_ptr<IScreenSettings> newSettings,
                    std::shared_ptr<IScreenStateEvents> stateEvents) override;

protected:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnDestroy() override;

    virtual void ReactOnUnlock();
    virtual void RewardSlot_OnOpen(const ThreeItemShopRewardInfo& reward);
    virtual void ButtonClose_OnClick();
    virtual void OnNewItemUnlockPanelClose();

private:
    // Set in the template
    Engine::Ref<ThreeItemShopView> shopViewTemplate;
    Engine::Ref<Engine::Button> buttonClose, continueButton;
    Engine::Ref<MoneyWidget> moneyWidget;
    std::vector<Engine::Ref<ThreeItemShopRewardSlot>> slots;
    Engine::Ref<Engine::CanvasGroup> slotsCanvasGroup, continueCanvasGroup;

    std::shared_ptr<IThreeItemShopScreenSettings> settings;
    Engine::Ref<ThreeItemShopView> shopView;
};

}  // namespace Kit
