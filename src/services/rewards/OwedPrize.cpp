/*
 * Keeps a list of notes in the preferences, one for each living OwedPrize, and pays out those that
 * an earlier run left there. WonPrize builds on this: Promise writes the note, Give strikes it and
 * hands over the prize. GiveThoseOfLastRun has to run before this run's first OwedPrize is made,
 * or it would pay that one out too.
 */
#include "services/rewards/OwedPrize.h"

#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "services/ServicesHub.h"
#include "services/player/ICurrencyService.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"
#include "services/shop/IShopService.h"

#include <algorithm>
#include <utility>

using namespace Engine;

namespace Tambrel {

// With an item, the tickets are ignored.
static void GivePrize(const std::optional<InventoryItem>& item, int tickets) {
    ServicesHub& hub = ServicesHub::Instance();
    if (item) hub.ShopService().TryUnlockItem(*item, true);
    else hub.CurrencyService().EarnMoney(tickets);
}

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
    // Strikes only one equal note, so of two prizes of 50 tickets the other stays noted.
    const auto own = std::ranges::find(notes, note);
    if (own == notes.end()) return;  // the player's data was deleted
    notes.erase(own);
    WriteOwedPrizes(notes);
}

void OwedPrize::GiveThoseOfLastRun() {
    const std::vector<std::string> notes = ReadOwedPrizes();
    if (notes.empty()) return;
    // Emptied before anything is given, so that a run that breaks off below doesn't lead to the
    // same prizes again.
    WriteOwedPrizes({});
    for (const std::string& note : notes) {
        if (const auto item = InventoryItem::FromStored(note)) {
            GivePrize(item, 0);
        } else if (const auto tickets = ParseInteger(note); tickets && *tickets >= 0 && std::in_range<int>(*tickets)) {
            GivePrize(std::nullopt, static_cast<int>(*tickets));
        } else {
            Log::Warning("The player is owed something that this game doesn't know: " + note);
        }
    }
}

void WonPrize::Win(std::optional<InventoryItem> item, int tickets) {
    // Has to come before the new prize is set: otherwise the old promise would stay in owed and
    // count for the new prize, and the old one would be lost.
    GiveIfPromised();  // the one before
    prize = {std::move(item), tickets};
}

void WonPrize::Promise() {
    if (prize && !owed) owed.emplace(prize->item, prize->tickets);
}

bool WonPrize::Give() {
    // Taken out first, so a second call finds nothing and returns false.
    const std::optional<Prize> won = std::exchange(prize, std::nullopt);
    if (!won) return false;
    owed.reset();
    GivePrize(won->item, won->tickets);
    return true;
}

}  // namespace Tambrel
