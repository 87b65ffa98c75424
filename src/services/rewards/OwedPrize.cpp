#include "services/rewards/OwedPrize.h"

#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "services/ServicesHub.h"
#include "services/player/ICurrencyService.h"
#include "services/prefs/PrefsKeys.h"
#include "services/prefs/StoredList.h"
#include "services/shop/IShopService.h"

#include <algorithm>
#include <utility>

using namespace Engine;

namespace Tambrel {

static std::vector<std::string> ReadOwedPrizes() {
    return ReadStoredList(ServicesHub::Instance().PrefsService(), PrefsKeys::OwedPrizes);
}

static void WriteOwedPrizes(const std::vector<std::string>& notes) {
    WriteStoredList(ServicesHub::Instance().PrefsService(), PrefsKeys::OwedPrizes, notes);
}

OwedPrize::OwedPrize(const std::optional<InventoryItem>& item, int tickets)
    : note(item ? item->ToStored() : std::to_string(tickets)) {
    std::vector<std::string> notes = ReadOwedPrizes();
    notes.push_back(note);
    WriteOwedPrizes(notes);
}

OwedPrize::~OwedPrize() {
    std::vector<std::string> notes = ReadOwedPrizes();
    const auto own = std::ranges::find(notes, note);
    if (own == notes.end()) return;  // the player's data was deleted
    notes.erase(own);
    WriteOwedPrizes(notes);
}

void OwedPrize::GiveThoseOfLastRun() {
    const std::vector<std::string> notes = ReadOwedPrizes();
    if (notes.empty()) return;
    WriteOwedPrizes({});
    ServicesHub& hub = ServicesHub::Instance();
    for (const std::string& note : notes) {
        if (const auto item = InventoryItem::FromStored(note)) {
            hub.ShopService().TryUnlockItem(*item, true);
        } else if (const auto tickets = ParseInteger(note); tickets && *tickets >= 0 && std::in_range<int>(*tickets)) {
            hub.CurrencyService().EarnMoney(static_cast<int>(*tickets));
        } else {
            Log::Warning("The player is owed something that this game doesn't know: " + note);
        }
    }
}

}  // namespace Tambrel
