/*
 * Runs the wheel's cycle on values in the preferences: the pack as JSON, two flags and the timer.
 * TryRefresh stores a new pack with its free spin; SetFreeSpinUnavailable ends the spin and lets a
 * later pack show itself again. No clock runs in here: a refresh comes only when TryRefresh is
 * called, directly or through ShouldShowRouletteAutomatically.
 */
#include "services/rewards/RouletteService.h"

#include "services/abtests/AbTestData.h"
#include "services/data/DataHub.h"
#include "services/data/RouletteData.h"
#include "services/events/GameEvents.h"
#include "services/player/IPlayerDataService.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"
#include "services/rewards/RouletteRewardInfo.h"

namespace Tambrel {

RouletteService::RouletteService(IPlayerDataService& player, IPrefsService& prefs, IGameEventService& events,
                                 IShopService& shop)
    : player(player),
      prefs(prefs),
      events(events),
      shop(shop),
      refreshTimer(PrefsKeys::Roulette::RouletteTimer, prefs) {}

bool RouletteService::IsUnlocked() const { return player.CurrentLevel() >= AbTestData::Instance().rouletteUnlockLevel; }

bool RouletteService::IsRouletteRefreshed() const {
    return prefs.GetBool(PrefsKeys::Roulette::IsRouletteRefreshed, false);
}

std::vector<std::shared_ptr<RouletteRewardInfo>> RouletteService::LastRewardData() const {
    std::vector<std::shared_ptr<RouletteRewardInfo>> rewards;
    for (const std::string& stored : ReadStoredList(prefs, PrefsKeys::Roulette::LastSpinRouletteReward)) {
        // One that can't be read is skipped, so fewer may come back than were stored.
        if (auto reward = RouletteRewardInfo::FromJson(stored)) rewards.push_back(std::move(reward));
    }
    return rewards;
}

bool RouletteService::TryRefresh() {
    // Clears a timer that has run out, which would otherwise still count as active below. With a
    // period of 100 seconds, a call after 60 returns false and one after 250 refreshes once, the
    // next period counting from then.
    refreshTimer.Tick();
    // A timer that was never started isn't active, so the first call after unlocking refreshes at
    // once.
    if (!IsUnlocked() || refreshTimer.IsTimerActive()) return false;

    std::vector<std::string> pack;
    for (const auto& reward : DataHub::Roulette().GetRewardPack(shop)) pack.push_back(reward->ToJson());
    WriteStoredList(prefs, PrefsKeys::Roulette::LastSpinRouletteReward, pack);
    prefs.SetBool(PrefsKeys::Roulette::IsRouletteRefreshed, true);
    refreshTimer.Start(AbTestData::Instance().rouletteRefreshSeconds);
    // Raised last, so that listeners find the new pack, the flag and the running timer.
    events.RouletteEvents.Refreshed.Raise();
    return true;
}

void RouletteService::SetFreeSpinUnavailable() {
    prefs.SetBool(PrefsKeys::Roulette::IsRouletteRefreshed, false);
    prefs.SetBool(PrefsKeys::Roulette::WasRefreshedRouletteShowed, false);
}

bool RouletteService::ShouldShowRouletteAutomatically() {
    TryRefresh();
    return IsRouletteRefreshed() && !prefs.GetBool(PrefsKeys::Roulette::WasRefreshedRouletteShowed, false);
}

void RouletteService::WriteRouletteShow() { prefs.SetBool(PrefsKeys::Roulette::WasRefreshedRouletteShowed, true); }

}  // namespace Tambrel
