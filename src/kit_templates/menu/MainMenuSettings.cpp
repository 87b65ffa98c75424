#include "kit_templates/menu/MainMenuSettings.h"

#include "framework/services/Services.h"
#include "framework/state/IStatisticsManager.h"

using namespace Tambrel;

namespace Kit {

int MainMenuSettings::GetCurrencyAmount() const {
    if (getCurrencyAmount) return getCurrencyAmount();
    const IStatisticsManager* player = Services::StatisticsManager();
    return player ? player->SoftCurrency() : 0;
}

int MainMenuSettings::KeysCount() const {
    if (keysCount) return keysCount();
    const IStatisticsManager* player = Services::StatisticsManager();
    return player ? player->CurrentKeysCount() : 0;
}

}  // namespace Kit
