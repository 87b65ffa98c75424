/*
 * Keeps the player's money, stars, keys and hammers as whole numbers in the preferences, with no
 * copy in memory. All changes go through Earn and Spend, which guard the upper limit and the
 * balance. Only money raises an event when it changes.
 */
#include "game/services/player/CurrencyServiceImpl.h"

#include "engine/core/Errors.h"
#include "game/services/events/GameEvents.h"
#include "game/services/prefs/IPrefsService.h"
#include "game/services/prefs/PrefsKeys.h"

#include <algorithm>
#include <limits>

using namespace Engine;

namespace Tambrel {

// A player with nothing saved yet has 0 of each currency.
int CurrencyServiceImpl::GetMoney() const { return prefs.GetInt(PrefsKeys::MoneyAmount, 0); }
int CurrencyServiceImpl::GetStars() const { return prefs.GetInt(PrefsKeys::StarsAmount, 0); }
int CurrencyServiceImpl::GetKeys() const { return prefs.GetInt(PrefsKeys::KeysAmount, 0); }
int CurrencyServiceImpl::GetHammers() const { return prefs.GetInt(PrefsKeys::HammersAmount, 0); }

void CurrencyServiceImpl::EarnMoney(int amount) {
    // Read before Earn writes, since the event carries the new amount and the old one: earning 50
    // with 100 held raises (150, 100).
    const int before = GetMoney();
    Earn(PrefsKeys::MoneyAmount, amount);
    events.CurrencyEvents.MoneyChanged.Raise(GetMoney(), before);
}

void CurrencyServiceImpl::SpendMoney(int amount) {
    const int before = GetMoney();
    // If there is too little money this throws, and no event is raised.
    Spend(PrefsKeys::MoneyAmount, amount);
    events.CurrencyEvents.MoneyChanged.Raise(GetMoney(), before);
}

void CurrencyServiceImpl::EarnStars(int amount) { Earn(PrefsKeys::StarsAmount, amount); }
void CurrencyServiceImpl::SpendStars(int amount) { Spend(PrefsKeys::StarsAmount, amount); }
void CurrencyServiceImpl::EarnKeys(int amount) { Earn(PrefsKeys::KeysAmount, amount); }
void CurrencyServiceImpl::SpendKeys(int amount) { Spend(PrefsKeys::KeysAmount, amount); }
void CurrencyServiceImpl::EarnHammers(int amount) { Earn(PrefsKeys::HammersAmount, amount); }
void CurrencyServiceImpl::SpendHammers(int amount) { Spend(PrefsKeys::HammersAmount, amount); }

void CurrencyServiceImpl::Earn(const std::string& key, int amount) {
    // The richest player stays rich.
    const int64_t sum = int64_t{prefs.GetInt(key, 0)} + amount;
    // The sum is made in 64 bits so that it can't overflow before it is cut: 2147483600 held plus
    // 100 is stored as 2147483647.
    prefs.SetInt(key, static_cast<int>(std::min<int64_t>(sum, std::numeric_limits<int>::max())));
}

void CurrencyServiceImpl::Spend(const std::string& key, int amount) {
    const int held = prefs.GetInt(key, 0);
    // Checked before the write, so a refused purchase leaves the balance as it was. Spending
    // exactly what is held is allowed and leaves 0.
    if (amount > held) throw ArgumentOutOfRange("amount");
    prefs.SetInt(key, held - amount);
}

}  // namespace Tambrel
