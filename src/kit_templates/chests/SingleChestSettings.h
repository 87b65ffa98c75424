#pragma once
#include "engine/core/Event.h"
#include "kit_templates/flow/IAdvertisedScreenSettings.h"
#include "kit_templates/widgets/RewardedVideoPlacements.h"

namespace Engine {
class Picture;
}

namespace Kit {

// The gift in a single chest, and how the game hears what became of it.
class ISingleChestSettings : public IAdvertisedScreenSettings {
public:
    virtual std::shared_ptr<Engine::Picture> GiftSprite() const = 0;
    virtual std::string GiftName() const = 0;
    virtual void OnClaimedCallback() = 0;
    virtual void OnScreenHide(bool received) = 0;
    virtual void OnGiftOpenStart() = 0;
};

class SingleChestSettings final : public ISingleChestSettings {
public:
    std::string Placement() const override { return RewardedVideoPlacements::SingleChest; }
    std::shared_ptr<Engine::Picture> GiftSprite() const override { return giftSprite; }
    std::string GiftName() const override { return giftName; }
    void OnClaimedCallback() override { onClaimedCallback(); }
    void OnScreenHide(bool received) override { onScreenHide(received); }
    void OnGiftOpenStart() override { onGiftOpenStart(); }

    std::shared_ptr<Engine::Picture> giftSprite;
    std::string giftName;
    Engine::Delegate<> onClaimedCallback, onGiftOpenStart;
    Engine::Delegate<bool> onScreenHide;
};

}  // namespace Kit
