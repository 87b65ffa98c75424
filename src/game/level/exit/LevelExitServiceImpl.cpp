#include "game/level/exit/LevelExitServiceImpl.h"

#include "game/GameManager.h"
#include "game/level/LevelController.h"
#include "game/level/modes/ModeController.h"
#include "services/ads/AdPlacements.h"
#include "services/data/DataHub.h"
#include "services/data/MetaShopData.h"
#include "services/events/GameEvents.h"
#include "services/fair/IFunFairServices.h"
#include "services/levels/ILevelService.h"
#include "services/player/ICurrencyService.h"
#include "services/rewards/ChestsService.h"
#include "services/rewards/ITrophiesService.h"
#include "services/rewards/WonLevel.h"
#include "services/scoring/PowerMeterService.h"
#include "services/screens/IScreenService.h"
#include "services/shop/IShopService.h"
#include "services/shop/RewardItemsController.h"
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
    disposeActiveLevelBlock = blocks.Append([this] { return DisposeActiveLevelBlock(); });
    enterFunFairStateBlock = blocks.Append([this] { return EnterFunFairStateBlock(); });
    blocks.Append([this] { return ChestScreenBlock(); });
    metaShopBlock = blocks.Append([this] { return MetaShopBlock(); });
    powerMeterBlock = blocks.Append([this] { return PowerMeterBlock(); });
    exitBlock = blocks.Append([this] { return ExitBlock(); });
}

bool TrophiesServiceExtension::TryReceiveTrophy(ITrophiesService& trophies, const LevelController& level) {
    const TrophyType type = level.TrophyType();
    if (type == TrophyType::None || trophies.IsMaxLevelInLobby(type) || !level.ModeController().IsWon()) return false;
    trophies.IncrementLevelTrophy(type);
    return true;
}

bool LevelExitServiceImpl::DisposeActiveLevelBlock() {
    WonLevel::TakeTrophy();  // it is given here, so the next start needn't
    if (const LevelController* level = levels.ActiveLevel()) {
        TrophiesServiceExtension::TryReceiveTrophy(trophies, *level);
    }
    levels.DisposeActiveLevel();
    return false;
}

// One show after the other, until nothing new is left.
bool LevelExitServiceImpl::EnterFunFairStateBlock() {
    if (!funFair.TryShowUnlock()) {
        funFair.HideFunFair();
        return false;
    }
    funFairShowFinished = events.FunFairEvents.NewUnlockShowFinished.Subscribe([this] {
        funFairShowFinished.End();
        blocks.RunFrom(enterFunFairStateBlock);
    });
    return true;
}

bool LevelExitServiceImpl::MayShow(ScreenType screen) const {
    switch (screen) {
        case ScreenType::Chests: return currency.GetKeys() >= NineChests::KeysRequiredToShowScreen;
        case ScreenType::SingleChest:
            return !MayShow(ScreenType::Chests) && IsOffered(RewardedVideoPlacements::SingleChest);
        case ScreenType::MetaShop:
            return IsOffered(RewardedVideoPlacements::MetaShop) &&
                   shop.RewardItemsController().HasLocked(DataHub::MetaShop().itemTypesOrder);
        case ScreenType::PowerMeter:
            return IsOffered(RewardedVideoPlacements::PowerMeter) && powerMeter.CanHit() &&
                   powerMeter.HasLockedRewardItems();
        default: return false;
    }
}

bool LevelExitServiceImpl::ChestScreenBlock() {
    if (MayShow(ScreenType::Chests)) {
        screens.ShowScreen(ScreenType::Chests);
        return true;
    }
    if (!MayShow(ScreenType::SingleChest)) return false;
    const auto reward = chests.SingleChest().GetRewardItem();
    if (!reward) return false;
    dynamic_cast<SingleChestScreen&>(screens.ShowScreen(ScreenType::SingleChest)).Initialize(reward);
    return true;
}

bool LevelExitServiceImpl::MetaShopBlock() {
    if (!MayShow(ScreenType::MetaShop)) return false;
    dynamic_cast<MetaShopScreen&>(screens.ShowScreen(ScreenType::MetaShop)).Initialize();
    return true;
}

bool LevelExitServiceImpl::PowerMeterBlock() {
    if (!MayShow(ScreenType::PowerMeter)) return false;
    screens.ShowScreen(ScreenType::PowerMeter);
    return true;
}

bool LevelExitServiceImpl::ExitBlock() {
    events.ResultEvents.PreparingLevelExit.Raise();
    // New targets come by themselves; everything else is worth a look.
    const bool hasNews = std::ranges::any_of(shop.GetItemsToHighlight(), [](const ShopItem* item) {
        return item->InventoryItem.ItemType() != InventoryItemType::Target;
    });
    GameManager::Instance()->RequestGameState(hasNews ? GameStateType::Shop : GameStateType::Grinding);
    return true;
}

}  // namespace Tambrel
