/*
 * Answers for the player's level out of the statistics manager, looking it up on first use.
 */
#include "ads/AdsNecessaryInfoServiceImplementation.h"

#include "framework/services/Services.h"
#include "framework/state/IStatisticsManager.h"

namespace Ads {

int AdsNecessaryInfoServiceImplementation::CurrentPlayerLevel() const {
    if (!statisticsManager) {
        statisticsManager = Tambrel::Services::StatisticsManager();
        if (!statisticsManager) return -1;
        // Runs once, with the lookup: level changes are passed on only after someone has asked for
        // the level.
        levelChanged = statisticsManager->OnCurrentLevelChanged().Subscribe(
            [this](int) { playerLevelUpdate.Raise(CurrentPlayerLevel()); });
    }
    return statisticsManager->CurrentLevelNumber();
}

}  // namespace Ads
