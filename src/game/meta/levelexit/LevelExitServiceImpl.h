#pragma once
#include "engine/core/Event.h"
#include "game/meta/levelexit/ILevelExitService.h"

namespace Tambrel {

class IChestsService;
class ICurrencyService;
class IFunFairVisualService;
class IGameEventService;
class ILevelService;
class IPowerMeterService;
class IScreenService;
class IShopService;
class ITrophiesService;

// The steps from a result to the next level, always in the same order. Each one either has nothing to show and lets the
// next one follow at once, or shows something that leads on when the player is done with it.
class LevelExitServiceImpl final : public ILevelExitService {
public:
    LevelExitServiceImpl(IGameEventService& events, ICurrencyService& currency, IScreenService& screens,
                         IShopService& shop, ITrophiesService& trophies, ILevelService& levels, IChestsService& chests,
                         IFunFairVisualService& funFair, IPowerMeterService& powerMeter)
        : events(events),
          currency(currency),
          screens(screens),
          shop(shop),
          trophies(trophies),
          levels(levels),
          chests(chests),
          funFair(funFair),
          powerMeter(powerMeter) {}

    void RunAfterResult() override { RunFrom(Step::Level); }
    void RunAfterChests() override { RunFrom(Step::MetaShop); }
    void RunAfterMetaShop() override { RunFrom(Step::PowerMeter); }
    void RunAfterPowerMeter() override { RunFrom(Step::Exit); }
    void Reset() override { funFairShowFinished.End(); }

private:
    enum class Step { Level, FunFair, Chests, MetaShop, PowerMeter, Exit };

    void RunFrom(Step step);
    bool TryHold(Step step);  // true when something shows

    void LeaveLevel();
    bool TryShowFunFair();
    bool TryShowChests();
    bool TryShowMetaShop();
    bool TryShowPowerMeter();
    void Exit();

    IGameEventService& events;
    ICurrencyService& currency;
    IScreenService& screens;
    IShopService& shop;
    ITrophiesService& trophies;
    ILevelService& levels;
    IChestsService& chests;
    IFunFairVisualService& funFair;
    IPowerMeterService& powerMeter;
    Engine::Subscription funFairShowFinished;  // while one shows
};

}  // namespace Tambrel
