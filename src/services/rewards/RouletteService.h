/*
 * Declares the wheel's service, which holds no state of its own: besides references it has only
 * the timer, and that keeps its times in the preferences too, so a new instance carries on where
 * the last one stopped.
 */
#pragma once
#include "services/rewards/IRouletteService.h"
#include "services/rewards/RealtimeTimer.h"

namespace Tambrel {

// IPrefsService is already declared by RealtimeTimer.h.
class IGameEventService;
class IPlayerDataService;
class IShopService;

// The game's own; the kit's is in kit_templates/roulette/.
class RouletteService final : public IRouletteService {
public:
    RouletteService(IPlayerDataService& player, IPrefsService& prefs, IGameEventService& events, IShopService& shop);

    bool IsUnlocked() const override;
    bool IsRouletteRefreshed() const override;
    std::vector<std::shared_ptr<RouletteRewardInfo>> LastRewardData() const override;
    // 0 while no timer runs, and below 0 when the time is over but TryRefresh hasn't been called
    // since.
    Engine::TimeSpan TimeUntilRefresh() const override { return refreshTimer.TimeLeft(); }
    bool TryRefresh() override;
    void SetFreeSpinUnavailable() override;
    bool ShouldShowRouletteAutomatically() override;
    void WriteRouletteShow() override;

private:
    IPlayerDataService& player;
    IPrefsService& prefs;
    IGameEventService& events;
    IShopService& shop;
    RealtimeTimer refreshTimer;
};

}  // namespace Tambrel
