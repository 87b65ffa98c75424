#include "robot/Bookkeeper.h"

#include "engine/core/Log.h"
#include "engine/text/Format.h"
#include "services/ServicesHub.h"
#include "services/events/GameEvents.h"
#include "services/player/ICurrencyService.h"
#include "services/player/IPlayerDataService.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"

#include <utility>

using namespace Engine;

namespace Tambrel {

static int TicketsHeld() { return ServicesHub::Instance().CurrencyService().GetMoney(); }
// The service would tell of a debt as 0.
static int TicketsStored() { return ServicesHub::Instance().PrefsService().GetInt(PrefsKeys::MoneyAmount, 0); }
static int LevelReached() { return ServicesHub::Instance().PlayerDataService().CurrentLevel(); }

Bookkeeper::Bookkeeper() : ticketsAtFirst(TicketsHeld()), level(LevelReached()) {
    IGameEventService& events = ServicesHub::Instance().GameEventService();
    subscriptions.Add(events.CurrencyEvents.MoneyChanged, [this](int now, int before) {
        if (TicketsStored() < 0) Log::Error(Format("The tickets fell from {0} to {1}.", before, TicketsStored()));
        if (now > before) earned += now - before;
        else spent += before - now;
    });
    subscriptions.Add(events.GrindEvents.GrindStarted, [this] {
        Look();  // the level before may have ended in this very frame
        hasLevelBegun = true;
    });
}

void Bookkeeper::Look() {
    const int difference = TicketsHeld() - (ticketsAtFirst + earned - spent);
    if (std::exchange(unexplained, difference) != difference) Log::Error("The tickets don't add up: " + ToText());

    const int before = std::exchange(level, LevelReached());
    if (level == before) return;
    if (!std::exchange(hasLevelBegun, false) || level != before + 1) {
        Log::Error(Format("Level {0} was reached from level {1} without playing for it.", level, before));
    }
}

std::string Bookkeeper::ToText() const {
    return Format("at first {0}, earned {1}, spent {2}, left {3}", ticketsAtFirst, earned, spent, TicketsHeld());
}

}  // namespace Tambrel
