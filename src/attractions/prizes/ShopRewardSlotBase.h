#pragma once
#include "engine/scene/SceneObject.h"

namespace Engine {
class Button;
class Image;
class Label;
class Picture;
}  // namespace Engine

namespace Kit {

// The looks of one offer, which is opened once: for a price or for a video. A subclass has the video button, the money
// and the reward.
class ShopRewardSlotBase : public Engine::Component {
public:
    static void Describe(Engine::Describer<ShopRewardSlotBase>& type);

    enum class Mode { Price = 0, Ads = 1 };

    bool IsOpened() const { return isOpened; }
    bool CanBeOpened() const { return currentMode == Mode::Ads || Money() >= price; }
    Mode CurrentMode() const { return currentMode; }

    void UpdatePriceLabels();  // whether it can be paid; an error unless it has a price
    void SetOpenedState();

protected:
    virtual int Money() const = 0;
    virtual Engine::SceneObject& VideoButtonObject() const = 0;

    void OfferForVideo();
    void OfferForPrice(int newPrice, const std::string& priceText);
    void ShowTickets(const std::string& amountText);
    void ShowItem(std::shared_ptr<Engine::Picture> icon);

    int Price() const;  // an error unless it has one

    // Set in the template
    Engine::Ref<Engine::Button> commonButton;  // the whole slot
    Engine::Ref<Engine::Button> priceButton;

private:
    void SetMode(Mode mode);

    // Set in the template
    Engine::Ref<Engine::Image> rewardImage;
    Engine::Ref<Engine::SceneObject> priceOpened, priceButtonRoot, priceOutline;
    Engine::Ref<Engine::SceneObject> adsOpened, adsButtonRoot, adsOutline;
    std::vector<Engine::Ref<Engine::Label>> textPriceLabels;
    Engine::Ref<Engine::Label> textTicketsReward;
    Engine::Ref<Engine::SceneObject> notEnoughTicketsRoot, ticketsRoot, inventoryItemRoot;

    Mode currentMode = Mode::Price;
    int price = 0;
    bool isOpened = false;
};

}  // namespace Kit
