#include "attractions/prizes/ShopRewardSlotBase.h"

#include "engine/canvas/Button.h"
#include "engine/canvas/Image.h"
#include "engine/text/Label.h"

using namespace Engine;

namespace Kit {

void ShopRewardSlotBase::Describe(Describer<ShopRewardSlotBase>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ShopRewardSlotBase, rewardImage, commonButton, priceOpened, priceButtonRoot, priceOutline,
                  priceButton, adsOpened, adsButtonRoot, adsOutline, textPriceLabels, textTicketsReward,
                  notEnoughTicketsRoot, ticketsRoot, inventoryItemRoot);
}

void ShopRewardSlotBase::SetMode(Mode mode) {
    currentMode = mode;
    isOpened = false;
    for (const auto& part : {priceOpened, adsOpened, notEnoughTicketsRoot}) part->SetActive(false);
    for (SceneObject* part : {priceButtonRoot.Get(), &priceButton->Owner(), priceOutline.Get()}) {
        part->SetActive(mode == Mode::Price);
    }
    for (SceneObject* part : {adsButtonRoot.Get(), &VideoButtonObject(), adsOutline.Get()}) {
        part->SetActive(mode == Mode::Ads);
    }
}

void ShopRewardSlotBase::OfferForVideo() { SetMode(Mode::Ads); }

void ShopRewardSlotBase::OfferForPrice(int newPrice, const std::string& priceText) {
    SetMode(Mode::Price);
    price = newPrice;
    for (const Ref<Label>& label : textPriceLabels) label->SetText(priceText);
    UpdatePriceLabels();
}

int ShopRewardSlotBase::Price() const {
    if (currentMode != Mode::Price) throw InvalidOperation("This offer is for a video and has no price.");
    return price;
}

void ShopRewardSlotBase::UpdatePriceLabels() {
    const bool canPay = Money() >= Price();
    priceButtonRoot->SetActive(canPay);
    notEnoughTicketsRoot->SetActive(!canPay);
}

void ShopRewardSlotBase::ShowTickets(const std::string& amountText) {
    textTicketsReward->SetText(amountText);
    textTicketsReward->Owner().SetActive(true);
    ticketsRoot->SetActive(true);
    inventoryItemRoot->SetActive(false);
}

void ShopRewardSlotBase::ShowItem(std::shared_ptr<Picture> icon) {
    rewardImage->SetSprite(std::move(icon));
    textTicketsReward->Owner().SetActive(false);
    ticketsRoot->SetActive(false);
    inventoryItemRoot->SetActive(true);
}

void ShopRewardSlotBase::SetOpenedState() {
    const bool hasPrice = currentMode == Mode::Price;
    (hasPrice ? priceOpened : adsOpened)->SetActive(true);
    (hasPrice ? priceButton->Owner() : VideoButtonObject()).SetActive(false);
    for (const auto& part : {priceButtonRoot, adsButtonRoot, notEnoughTicketsRoot}) part->SetActive(false);
    isOpened = true;
}

}  // namespace Kit
