/*
 * Keeps four balances in the preferences, one key for each, with no copy in memory. Earning and
 * spending go through two shared helpers that work on the stored count, so a getter sees a change
 * at once. Only money raises an event; changes of stars, keys and hammers aren't announced from
 * here.
 */
#include "services/player/CurrencyServiceImpl.h"

#include "engine/core/Errors.h"
#include "services/events/GameEvents.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"

using namespace Engine;

namespace Tambrel {

int CurrencyServiceImpl::GetMoney() const { return prefs.GetCount(PrefsKeys::MoneyAmount); }
int CurrencyServiceImpl::GetStars() const { return prefs.GetCount(PrefsKeys::StarsAmount); }
int CurrencyServiceImpl::GetKeys() const { return prefs.GetCount(PrefsKeys::KeysAmount); }
int CurrencyServiceImpl::GetHammers() const { return prefs.GetCount(PrefsKeys::HammersAmount); }

void CurrencyServiceImpl::EarnMoney(int amount) {
    // Taken before the change, because the event carries the new amount and then the old one:
    // earning 30 on top of 50 raises (80, 50).
    const int before = GetMoney();
    Earn(PrefsKeys::MoneyAmount, amount);
    events.CurrencyEvents.MoneyChanged.Raise(GetMoney(), before);
}

void CurrencyServiceImpl::SpendMoney(int amount) {
    const int before = GetMoney();
    // Throws when there is too little money, and then no event is raised.
    Spend(PrefsKeys::MoneyAmount, amount);
    events.CurrencyEvents.MoneyChanged.Raise(GetMoney(), before);
}

void CurrencyServiceImpl::EarnStars(int amount) { Earn(PrefsKeys::StarsAmount, amount); }
void CurrencyServiceImpl::SpendStars(int amount) { Spend(PrefsKeys::StarsAmount, amount); }
void CurrencyServiceImpl::EarnKeys(int amount) { Earn(PrefsKeys::KeysAmount, amount); }
void CurrencyServiceImpl::SpendKeys(int amount) { Spend(PrefsKeys::KeysAmount, amount); }
void CurrencyServiceImpl::EarnHammers(int amount) { Earn(PrefsKeys::HammersAmount, amount); }
void CurrencyServiceImpl::SpendHammers(int amount) { Spend(PrefsKeys::HammersAmount, amount); }

// The sum is held at mostCount: 20 more on 999,999,990 gives 1,000,000,000, and the rest is
// dropped.
void CurrencyServiceImpl::Earn(const std::string& key, int amount) { prefs.AddToCount(key, amount); }

void CurrencyServiceImpl::Spend(const std::string& key, int amount) {
    const int held = prefs.GetCount(key);
    // Checked ahead of the write, so a refused amount leaves the balance as it was. Spending
    // everything is allowed: 5 out of 5 leaves 0.
    if (amount > held) throw ArgumentOutOfRange("amount");
    prefs.SetInt(key, held - amount);
}

}  // namespace Tambrel
