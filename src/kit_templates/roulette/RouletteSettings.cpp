#include "kit_templates/roulette/RouletteSettings.h"

#include "framework/services/Services.h"
#include "framework/state/IStatisticsManager.h"

using namespace Tambrel;

namespace Kit {

RouletteRewardList RouletteSettings::NextRouletteRewards() {
    return nextRouletteRewards ? nextRouletteRewards() : rouletteRewards;
}

int RouletteSettings::GetCurrency() const {
    return getCurrency ? getCurrency() : Services::GetRequiredService<IStatisticsManager>().SoftCurrency();
}

}  // namespace Kit
