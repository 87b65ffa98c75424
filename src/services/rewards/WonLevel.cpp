#include "services/rewards/WonLevel.h"

#include "services/ServicesHub.h"
#include "services/player/ICurrencyService.h"
#include "services/player/IPlayerDataService.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"
#include "services/rewards/ITrophiesService.h"

#include <algorithm>

namespace Tambrel {

void WonLevel::Note(int tickets, TrophyType trophy) {
    IPrefsService& prefs = ServicesHub::Instance().PrefsService();
    prefs.SetInt(PrefsKeys::WonLevel::Number, ServicesHub::Instance().PlayerDataService().CurrentLevel());
    prefs.SetInt(PrefsKeys::WonLevel::Tickets, tickets);
    prefs.SetInt(PrefsKeys::WonLevel::Trophy, static_cast<int>(trophy));
}

static int Take(const std::string& key) {
    IPrefsService& prefs = ServicesHub::Instance().PrefsService();
    const int held = prefs.GetCount(key);
    prefs.SetInt(key, 0);
    return held;
}

int WonLevel::TakeTickets() { return Take(PrefsKeys::WonLevel::Tickets); }

TrophyType WonLevel::TakeTrophy() {
    const auto trophy = static_cast<TrophyType>(Take(PrefsKeys::WonLevel::Trophy));
    return std::ranges::count(AllTypesExceptNone, trophy) ? trophy : TrophyType::None;
}

bool WonLevel::GiveRest() {
    ServicesHub& hub = ServicesHub::Instance();
    if (const int tickets = TakeTickets()) hub.CurrencyService().EarnMoney(tickets);
    const TrophyType trophy = TakeTrophy();
    if (trophy != TrophyType::None && !hub.Trophies().IsMaxLevelInLobby(trophy)) {
        hub.Trophies().IncrementLevelTrophy(trophy);
    }
    return hub.PrefsService().GetInt(PrefsKeys::WonLevel::Number, 0) == hub.PlayerDataService().CurrentLevel();
}

}  // namespace Tambrel
