#include "services/ads/AdvertisingNecessaryInfoImpl.h"

#include "services/player/IPlayerDataService.h"

namespace Tambrel {

int AdvertisingNecessaryInfoImpl::CurrentPlayerLevel() const { return playerDataService.CurrentLevel(); }
int AdvertisingNecessaryInfoImpl::MatchesCountSinceAppStart() const { return playerDataService.MatchesPlayed(); }

Engine::Event<int>& AdvertisingNecessaryInfoImpl::OnPlayerLevelUpdate() {
    if (!levelChanged.IsActive()) {
        levelChanged = playerDataService.CurrentLevelChanged.Subscribe(
            [this](int) { playerLevelUpdate.Raise(CurrentPlayerLevel()); });
    }
    return playerLevelUpdate;
}

}  // namespace Tambrel
