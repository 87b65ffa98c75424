/*
 * Leads the player out of a finished level through a chain of blocks. A block that returns false
 * has nothing more to do and lets the next one run; one that returns true has taken over with a
 * screen, a show or a state change, and the chain stops there. It goes on when somebody runs it
 * again from a stored block, as the fun fair block does after each show.
 */
#include "game/meta/levelexit/LevelExitServiceImpl.h"

#include "game/flow/GameManager.h"
#include "game/flow/levels/LevelController.h"
#include "game/flow/modes/BossModeController.h"
#include "game/meta/funfair/IFunFairVisualService.h"
#include "game/services/ads/RewardedVideoPlacements.h"
#include "game/services/data/DataHub.h"
#include "game/services/data/MetaShopData.h"
#include "game/services/events/GameEvents.h"
#include "game/services/levels/ILevelService.h"
#include "game/services/player/ICurrencyService.h"
#include "game/services/rewards/IChestsService.h"
#include "game/services/rewards/ITrophiesService.h"
#include "game/services/rewards/NineChests.h"
#include "game/services/rewards/SingleChest.h"
#include "game/services/scoring/IPowerMeterService.h"
#include "game/services/screens/IScreenService.h"
#include "game/services/shop/IShopService.h"
#include "game/services/shop/RewardItemsController.h"
#include "ui/framework/ScreenBase.h"
#include "ui/screens/chests/SingleChestScreen.h"
#include "ui/screens/metashop/MetaShopScreen.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

using RewardedVideoPlacements::IsOffered;

LevelExitServiceImpl::LevelExitServiceImpl(IGameEventService& events, ICurrencyService& currency,
                                           IScreenService& screens, IShopService& shop, ITrophiesService& trophies,
                                           ILevelService& levels, IChestsService& chests,
                                           IFunFairVisualService& funFair, IPowerMeterService& powerMeter)
    : events(events),
      currency(currency),
      screens(screens),
      shop(shop),
      trophies(trophies),
      levels(levels),
      chests(chests),
      funFair(funFair),
      powerMeter(powerMeter) {
    // The order here is the order the player meets: level cleared away, fun fair unlocks, chests,
    // meta shop, power meter, exit. The returned handles are entry points for resuming in the
    // middle.
    disposeActiveLevelBlock = blocks.Append([this] { return DisposeActiveLevelBlock(); });
    enterFunFairStateBlock = blocks.Append([this] { return EnterFunFairStateBlock(); });
    blocks.Append([this] { return ChestScreenBlock(); });
    metaShopBlock = blocks.Append([this] { return MetaShopBlock(); });
    powerMeterBlock = blocks.Append([this] { return PowerMeterBlock(); });
    exitBlock = blocks.Append([this] { return ExitBlock(); });
}

// The trophy is settled first, because it is read from the level that is disposed of right after.
// A boss level counts only if its target was destroyed; levels without a boss always try. With no
// active level there is no trophy, and the chain still goes on.
bool LevelExitServiceImpl::DisposeActiveLevelBlock() {
    if (const LevelController* level = levels.ActiveLevel()) {
        const BossModeController* boss = level->BossModeController();
        if (!boss || boss->IsTargetDestroyed()) trophies.TryReceiveTrophy(level->TrophyType());
    }
    levels.DisposeActiveLevel();
    return false;
}

// One show after the other, until nothing new is left.
bool LevelExitServiceImpl::EnterFunFairStateBlock() {
    // With two unlocks waiting, this block runs three times: two shows, each returning true, then
    // a pass that finds nothing, hides the fair and lets the chain continue.
    if (!funFair.TryShowUnlock()) {
        funFair.HideFunFair();
        return false;
    }
    funFairShowFinished = events.FunFairEvents.NewUnlockShowFinished.Subscribe([this] {
        // Ended before the rerun, since that may store a new subscription in the same member.
        // Ending it afterwards would cut off the new one, and the chain would stall after the
        // second show.
        funFairShowFinished.End();
        blocks.RunFrom(enterFunFairStateBlock);
    });
    return true;
}

bool LevelExitServiceImpl::ChestScreenBlock() {
    // Enough keys bring up the screen of nine chests, and the single chest isn't considered on
    // that exit.
    if (currency.GetKeys() >= NineChests::KeysRequiredToShowScreen) {
        screens.ShowScreen(ScreenType::Chests);
        return true;
    }
    if (!IsOffered(RewardedVideoPlacements::SingleChest)) return false;
    const auto reward = chests.SingleChest().GetRewardItem();
    // Without a reward there is nothing to put in the chest, so the screen is never shown empty.
    if (!reward) return false;
    dynamic_cast<SingleChestScreen&>(screens.ShowScreen(ScreenType::SingleChest)).Initialize(reward);
    return true;
}

bool LevelExitServiceImpl::MetaShopBlock() {
    if (!IsOffered(RewardedVideoPlacements::MetaShop)) return false;
    // One locked item in any listed type is enough. If all counts are 0, or no types are listed,
    // the shop is skipped.
    const bool hasItems = std::ranges::any_of(DataHub::MetaShop().itemTypesOrder, [this](InventoryItemType type) {
        return shop.RewardItemsController().GetLockedCount(type) > 0;
    });
    if (hasItems) dynamic_cast<MetaShopScreen&>(screens.ShowScreen(ScreenType::MetaShop)).Initialize();
    return hasItems;
}

bool LevelExitServiceImpl::PowerMeterBlock() {
    if (!IsOffered(RewardedVideoPlacements::PowerMeter)) return false;
    // The screen needs both a hit that can be made now and a reward still locked to win.
    if (!powerMeter.CanHit() || !powerMeter.HasLockedRewardItems()) return false;
    screens.ShowScreen(ScreenType::PowerMeter);
    return true;
}

bool LevelExitServiceImpl::ExitBlock() {
    // Raised before the state request, so listeners can prepare while the old state is still the
    // one in force.
    events.ResultEvents.PreparingLevelExit.Raise();
    // New targets come by themselves; everything else is worth a look.
    const bool hasNews = std::ranges::any_of(shop.GetItemsToHighlight(), [](const ShopItem* item) {
        return item->InventoryItem.ItemType() != InventoryItemType::Target;
    });
    // Highlights of targets alone lead to Grinding, as does an empty list; a single highlighted
    // item of another type leads to the Shop. As the last block, it returns true because the state
    // change takes over.
    GameManager::Instance()->RequestGameState(hasNews ? GameStateType::Shop : GameStateType::Grinding);
    return true;
}

}  // namespace Tambrel
