/*
 * Prepares the settings of five prize screens and pays out what they report as won. Each settings
 * object carries prize ids into the kit and gets them back in its callbacks, where GiveKitPrize
 * turns them into keys, stars or soft currency. Player statistics are touched only inside
 * callbacks, never while the settings are built, so GivePrizeSettings can run before the services
 * have started. It does need a flow whose states already exist.
 */
#include "samples/kit/KitPrizes.h"

#include "engine/drawing/Picture.h"
#include "engine/resources/Resources.h"
#include "framework/services/Services.h"
#include "framework/state/IStatisticsManager.h"
#include "kit_templates/chests/ChestRoomSettings.h"
#include "kit_templates/chests/SingleChestSettings.h"
#include "kit_templates/flow/FlowKitBuilder.h"
#include "kit_templates/flow/ISequencer.h"
#include "kit_templates/power_meter/PowerMeterSettings.h"
#include "kit_templates/roulette/RouletteSettings.h"
#include "kit_templates/shop/ThreeItemShopScreenSettings.h"

using namespace Engine;

namespace Tambrel {
namespace {

// The kit hands these ids back with what was won, and knows no more of them.
const std::string moneyPrize = "Money", keyPrize = "Key", hammerPrize = "Hammer";

int PlayersMoney() { return Services::StatisticsManager()->SoftCurrency(); }

// A hammer is paid out as stars. An id that is neither key nor hammer counts as money, so a new
// kind of prize needs its own branch here.
void GiveKitPrize(const std::string& id, int amount = 1) {
    IStatisticsManager& player = *Services::StatisticsManager();
    if (id == keyPrize) player.SetCurrentKeysCount(player.CurrentKeysCount() + amount);
    else if (id == hammerPrize) player.SetCurrentStarsCount(player.CurrentStarsCount() + amount);
    else player.SetSoftCurrency(player.SoftCurrency() + amount);
}

std::shared_ptr<Picture> PrizeIcon(const std::string& id) {
    // Only money has a path of its own; the others are found by id, so "Key" loads
    // "Textures/Icons/Key". Renaming an id therefore means renaming its picture.
    return Resources::Load<Picture>(id == moneyPrize ? "Textures/Common/Common_Tickets" : "Textures/Icons/" + id);
}

auto ChestRoomPrizes() {
    const auto room = std::make_shared<Kit::ChestRoomSettings>();
    room->chestPrizes.emplace_back(Kit::ChestPrizeType::Best, PrizeIcon(hammerPrize), 0, hammerPrize);
    // Eight money prizes and the best one above make nine.
    for (const int amount : {10, 10, 15, 20, 20, 25, 30, 50}) {
        room->chestPrizes.emplace_back(Kit::ChestPrizeType::Regular, PrizeIcon(moneyPrize), amount, moneyPrize);
    }
    room->bestPrizeOpenIndex = 4;
    room->getMoney = PlayersMoney;
    room->onClaimedCallback = [](const Kit::ChestPrize& prize) {
        // The cast throws unless the prize was stored as a std::string, so a bare literal would
        // not do as an id. The best prize has the value 0, and the max turns that into one hammer.
        GiveKitPrize(std::any_cast<std::string>(prize.prizeCustomData), std::max(prize.prizeValue, 1));
    };
    return room;
}

auto SingleChestPrize() {
    const auto chest = std::make_shared<Kit::SingleChestSettings>();
    chest->giftSprite = PrizeIcon(keyPrize);
    chest->giftName = "KEY";
    chest->onClaimedCallback = [] { GiveKitPrize(keyPrize); };
    return chest;
}

Kit::RouletteRewardList FreshWheel() {
    Kit::RouletteRewardList rewards;
    const auto add = [&](const std::string& id, int amount, int weight) {
        const auto type = id == moneyPrize ? Kit::RouletteRewardType::Money : Kit::RouletteRewardType::Prize;
        rewards.push_back(
            std::make_shared<Kit::RouletteReward>(id, amount, PrizeIcon(id), PrizeIcon(id), type, weight, true));
    };
    // The weight falls as the amount grows: 10, 50 and 20 get 10, 2 and 5. An amount above 100
    // would get 0 by integer division.
    for (const int amount : {10, 50, 20}) add(moneyPrize, amount, 100 / amount);
    add(keyPrize, 1, 4);
    // Here 15, 100 and 25 get 6, 1 and 4, the first rounded down from 6.67. With 4 each for key
    // and hammer, the weights of the wheel add up to 36.
    for (const int amount : {15, 100, 25}) add(moneyPrize, amount, 100 / amount);
    add(hammerPrize, 1, 4);
    return rewards;
}

auto RoulettePrizes() {
    const auto wheel = std::make_shared<Kit::RouletteSettings>();
    wheel->rouletteRewards = FreshWheel();
    wheel->rouletteUpdateInterval = std::chrono::hours(24);
    // Replaces the wheel's own list and returns a copy of it, so both hold the same rewards. The
    // reference points into the wheel that owns this callback; capturing the shared pointer
    // instead would keep the wheel alive for ever.
    wheel->nextRouletteRewards = [&kept = wheel->rouletteRewards] { return kept = FreshWheel(); };
    wheel->onRewardClaimed = [](const Kit::RouletteReward& won) { GiveKitPrize(won.id, won.rewardAmount); };
    return wheel;
}

auto PowerMeterPrizes(const std::shared_ptr<Template>& hammer) {
    const auto meter = std::make_shared<Kit::PowerMeterSettings>();
    meter->rewards = {{moneyPrize, 20, PrizeIcon(moneyPrize), Kit::PowerMeterRewardType::Money},
                      {moneyPrize, 60, PrizeIcon(moneyPrize), Kit::PowerMeterRewardType::Money},
                      {hammerPrize, 1, PrizeIcon(hammerPrize), Kit::PowerMeterRewardType::Prize}};
    // Slot 2 is the hammer's place in the list above, and the two must change together. The
    // captured pointer keeps the template alive for as long as its root may be asked for, and a
    // null one gives no object.
    meter->getRewardObject = [hammer](int slot) { return slot == 2 && hammer ? &hammer->Root() : nullptr; };
    meter->onRewardGet = [](const Kit::PowerMeterReward& won) { GiveKitPrize(won.id, won.rewardAmount); };
    meter->getMoney = PlayersMoney;
    return meter;
}

auto ShopPrizes(const std::shared_ptr<Template>& hammer, Transform& world) {
    const auto shop = std::make_shared<Kit::ThreeItemShopScreenSettings>();
    shop->root = &world;
    shop->getMoney = PlayersMoney;
    shop->addMoney = [](int amount) { GiveKitPrize(moneyPrize, amount); };
    // The list is built anew at each request, so the shop never gets one that it has altered
    // before.
    shop->getRewards = [hammer] {
        return std::vector<Kit::ThreeItemShopRewardInfo>{
            {keyPrize, PrizeIcon(keyPrize), nullptr, 1, 40},
            {moneyPrize, PrizeIcon(moneyPrize), nullptr, 75, 0, true, true},
            {hammerPrize, PrizeIcon(hammerPrize), hammer ? &hammer->Root() : nullptr, 1, 100},
        };
    };
    shop->onOpen = [](const Kit::ThreeItemShopRewardInfo& offer) {
        // Money is left out because the shop has addMoney for it; paying here as well would credit
        // the 75 twice.
        if (!offer.isTicketsReward) GiveKitPrize(offer.id, offer.count);
    };
    return shop;
}

}  // namespace

void GivePrizeSettings(Kit::ISequencer& flow, Transform& world) {
    // Loaded once and shared by the power meter and the shop, whose callbacks both hold on to it.
    const auto hammer = Resources::Load<Template>("Prefabs/Kit/Prizes/Hammer");
    flow.GetState(Kit::State::NineChest)->SetSettings(ChestRoomPrizes());
    flow.GetState(Kit::State::SingleChest)->SetSettings(SingleChestPrize());
    flow.GetState(Kit::State::Roulette)->SetSettings(RoulettePrizes());
    flow.GetState(Kit::State::PowerMeter)->SetSettings(PowerMeterPrizes(hammer));
    flow.GetState(Kit::State::ItemStore)->SetSettings(ShopPrizes(hammer, world));
}

}  // namespace Tambrel
