#include "kit_templates/results/ResultUnlockSettings.h"

#include "framework/services/Services.h"
#include "framework/state/IStatisticsManager.h"

using namespace Tambrel;

namespace Kit {

RewardImageSettings ResultUnlockSettings::NextRewardImageSettings() const {
    return nextRewardImageSettings ? nextRewardImageSettings() : Kit::RewardImageSettings();
}

int ResultUnlockSettings::GetCurrency() const {
    return getCurrency ? getCurrency() : Services::GetRequiredService<IStatisticsManager>().SoftCurrency();
}

void ResultUnlockSettings::OnGetCoins(int amount) {
    if (onGetCoins) return onGetCoins(amount);
    auto& player = Services::GetRequiredService<IStatisticsManager>();
    player.SetSoftCurrency(player.SoftCurrency() + amount);
}

}  // namespace Kit
