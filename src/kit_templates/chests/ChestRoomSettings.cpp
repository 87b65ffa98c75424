#include "kit_templates/chests/ChestRoomSettings.h"

#include "framework/services/Services.h"
#include "framework/state/IStatisticsManager.h"

using namespace Tambrel;

namespace Kit {

ChestRoomSettings::ChestRoomSettings() {
    getKeys = [] {
        const IStatisticsManager* statistics = Services::StatisticsManager();
        return statistics ? statistics->CurrentKeysCount() : 0;
    };
    addKeys = [](int count) {
        IStatisticsManager& statistics = Services::GetRequiredService<IStatisticsManager>();
        statistics.SetCurrentKeysCount(statistics.CurrentKeysCount() + count);
    };
}

}  // namespace Kit
