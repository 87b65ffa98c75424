#include "kit_templates/prizes/PrizeScreen.h"

#include "kit/IUiManager.h"
#include "kit_templates/results/NewItemUnlockPanel.h"
#include "kit_templates/results/RewardTicketsPanel.h"

using namespace Engine;

namespace Kit {

void PrizeScreen::OnHide() {
    HandOverPrizes();
    UiScreen::OnHide();
}

bool PrizeScreen::IsCurrent() const { return UiManager().ScreenManager().ActiveItem() == this; }

bool PrizeScreen::Leave() {
    if (!IsCurrent()) return false;
    HandOverPrizes();  // an animated hide begins only in the next frame
    UiManager().ScreenManager().HideCurrent();
    return true;
}

void PrizeScreen::ShowRewardPopup(Ref<const SceneObject> rewardObject, std::shared_ptr<Picture> sprite, int amount,
                                  Delegate<> hideCallback) const {
    if (rewardObject) {
        const auto item = std::make_shared<NewItemUnlockPanelSettings>();
        item->rewardObject = std::move(rewardObject);
        item->hideCallback = std::move(hideCallback);
        return UiManager().Show(UiPopupType::NewItemUnlock, item);
    }
    const auto tickets = std::make_shared<RewardTicketsPanelSettings>();
    tickets->rewardSprite = std::move(sprite);
    tickets->rewardAmount = amount;
    tickets->hideCallback = std::move(hideCallback);
    UiManager().Show(UiPopupType::RewardTickets, tickets);
}

}  // namespace Kit
