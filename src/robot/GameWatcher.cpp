#include "robot/GameWatcher.h"

#include "engine/text/Format.h"
#include "robot/FairBuilder.h"
#include "services/ServicesHub.h"
#include "services/events/GameEvents.h"
#include "services/shop/IShopService.h"

namespace Tambrel {

namespace {

// How well the player did.
std::string DetailsOf(const GrindFinishEventInfo& info) {
    return Engine::Format("{0:F2}, too far {1:F2}", info.CorrectProgress, info.IncorrectProgress);
}
std::string DetailsOf(const AimFinishEventInfo& info) { return Engine::NameOf(info.AimZone); }
std::string DetailsOf(const FunFairEvents::ItemUnlockInfo& info) { return info.itemId + " " + info.variantId; }
std::string DetailsOf(const ChestEvents::ChestItemClaimInfo& info) { return info.rewardName; }
std::string DetailsOf(const ShopItem& item) { return item.InventoryItem.ToString(); }
std::string DetailsOf(const auto&...) { return {}; }

}  // namespace

template <class... Args>
void GameWatcher::Watch(const char* name, Engine::Event<Args...>& event, bool isQuiet) {
    const auto tell = [this, name, isQuiet](const Args&... args) { notice(name, DetailsOf(args...), isQuiet); };
    subscriptions.Add(event, tell);
}

GameWatcher::GameWatcher(Notice notice) : notice(std::move(notice)) {
    IGameEventService& events = ServicesHub::Instance().GameEventService();

    GrindEvents& grind = events.GrindEvents;
    Watch("GrindStarted", grind.GrindStarted);
    Watch("GrindableCreated", grind.GrindableCreated);
    Watch("GrindSliceMade", grind.GrindSliceMade, true);
    Watch("ProgressChanged", grind.ProgressChanged, true);
    Watch("IncorrectProgressChanged", grind.IncorrectProgressChanged, true);
    Watch("GrindFinished", grind.GrindFinished);
    Watch("GrindableDemoStarted", grind.GrindableDemoStarted);
    Watch("GrindableMovingToCannonBegan", grind.GrindableMovingToCannonBegan);
    Watch("GrindableLoadedInCannon", grind.GrindableLoadedInCannon);
    Watch("TouchBegan", grind.TouchBegan);
    Watch("TouchEnded", grind.TouchEnded);

    ShootEvents& shoot = events.ShootEvents;
    Watch("CannonLoaded", shoot.CannonLoaded);
    Watch("IntroStarted", shoot.IntroStarted);
    Watch("IntroFinished", shoot.IntroFinished);
    Watch("AimFinished", shoot.AimFinished);
    Watch("CannonShot", shoot.CannonShot);
    Watch("TargetApproaching", shoot.TargetApproaching);
    Watch("TargetDestroyed", shoot.TargetDestroyed);
    Watch("TargetDamaged", shoot.TargetDamaged);
    Watch("WallHit", shoot.WallHit);
    Watch("ShootFinished", shoot.ShootFinished);

    Watch("PreparingResultEnter", events.ResultEvents.PreparingResultEnter);
    Watch("PreparingLevelExit", events.ResultEvents.PreparingLevelExit);

    BossEvents& boss = events.BossEvents;
    Watch("FirstGrindStarted", boss.FirstGrindStarted);
    Watch("TargetFallDownBegan", boss.TargetFallDownBegan);
    Watch("TargetFallDownEnded", boss.TargetFallDownEnded);
    Watch("ExtraTryRequested", boss.ExtraTryRequested);
    Watch("ExtraTryResponse", boss.ExtraTryResponse);
    Watch("LevelLost", boss.LevelLost);
    Watch("LevelWon", boss.LevelWon);

    Watch("MinigunShooting", events.MinigunEvents.IsShooting);
    Watch("MinigunFinished", events.MinigunEvents.OnFinish);
    Watch("KeyCollected", events.KeyEvents.KeyCollected);
    subscriptions.Add(events.CurrencyEvents.MoneyChanged, [this](int now, int before) {
        this->notice("MoneyChanged", Engine::Format("{0} to {1}", before, now), false);
    });
    Watch("ItemUnlocked", events.ShopEvents.ItemUnlocked);
    Watch("ItemSelected", events.ShopEvents.ItemSelected);
    Watch("ChestOpenBegan", events.ChestEvents.ChestOpenBegan);
    Watch("ChestItemClaimed", events.ChestEvents.ChestItemClaimed);
    subscriptions.Add(events.PowerMeterEvents.OnHitStart, [this](int hit) {
        this->notice(hit == 1 ? "HitStarted" : hit == 2 ? "SuperHitStarted" : "MegaHitStarted", "", false);
    });
    Watch("HitFinished", events.PowerMeterEvents.OnHitFinish);
    Watch("RouletteRefreshed", events.RouletteEvents.Refreshed);

    FunFairEvents& fair = events.FunFairEvents;
    Watch("FunFairShowed", fair.FunFairShowed);
    Watch("RideOffered", fair.ItemUnlockPanelRequested);
    Watch("RideBuilt", fair.ItemUnlocked);
    Watch("LocationOpening", fair.LocationVisualUnlockStarted);
    Watch("LocationOpened", fair.LocationVisualUnlockFinished);
    Watch("TrophyAppeared", fair.TrophyAppeared);
    Watch("FairContinueOffered", fair.ContinueButtonRequested);
    Watch("FairZoomedIn", fair.CameraZoomedIn);
    Watch("FairZoomedOut", fair.CameraZoomedOut);
    Watch("DecorOpened", events.FunFairDecorEvents.ItemOpened);
    subscriptions.Add(fair.HidePreparing, [this] {
        if (FairBuilder::IsFairFinished()) this->notice("FairFinished", {}, false);
    });
}

}  // namespace Tambrel
