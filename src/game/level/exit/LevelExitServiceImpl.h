#pragma once
#include "engine/core/Event.h"
#include "game/level/exit/NavigationBlocksQueue.h"
#include "services/levels/ILevelExitService.h"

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
class LevelController;

namespace TrophiesServiceExtension {

// For a level that has ended: counts its trophy. False when it has none, when its boss still stands, or when all three
// are in the fair already.
bool TryReceiveTrophy(ITrophiesService& trophies, const LevelController& level);

}  // namespace TrophiesServiceExtension

// The steps from a result to the next level, always in the same order. Each one either has nothing to show and lets the
// next one follow at once, or shows something that leads on when the player is done with it.
class LevelExitServiceImpl final : public ILevelExitService {
public:
    LevelExitServiceImpl(IGameEventService& events, ICurrencyService& currency, IScreenService& screens,
                         IShopService& shop, ITrophiesService& trophies, ILevelService& levels, IChestsService& chests,
                         IFunFairVisualService& funFair, IPowerMeterService& powerMeter);

    void RunAfterResult() override { blocks.RunFrom(disposeActiveLevelBlock); }
    void RunAfterChests() override { blocks.RunFrom(metaShopBlock); }
    void RunAfterMetaShop() override { blocks.RunFrom(powerMeterBlock); }
    void RunAfterPowerMeter() override { blocks.RunFrom(exitBlock); }
    void Reset() override { funFairShowFinished.End(); }
    bool MayShow(ScreenType screen) const override;

private:
    // True when the way must wait.
    bool DisposeActiveLevelBlock();
    bool EnterFunFairStateBlock();
    bool ChestScreenBlock();
    bool MetaShopBlock();
    bool PowerMeterBlock();
    bool ExitBlock();

    IGameEventService& events;
    ICurrencyService& currency;
    IScreenService& screens;
    IShopService& shop;
    ITrophiesService& trophies;
    ILevelService& levels;
    IChestsService& chests;
    IFunFairVisualService& funFair;
    IPowerMeterService& powerMeter;

    NavigationBlocksQueue blocks;
    NavigationBlocksQueue::Node disposeActiveLevelBlock, enterFunFairStateBlock, metaShopBlock, powerMeterBlock,
        exitBlock;
    Engine::Subscription funFairShowFinished;  // while one shows
};

}  // namespace Tambrel
