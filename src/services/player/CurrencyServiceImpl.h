/*
 * Declares the currency service that works on the preferences: the public calls choose the key,
 * and the private Earn and Spend hold the rules for changing a balance, so a new currency needs
 * only a key and its three calls.
 */
#pragma once
#include "services/player/ICurrencyService.h"

#include <string>

namespace Tambrel {

class IGameEventService;
class IPrefsService;

class CurrencyServiceImpl final : public ICurrencyService {
public:
    CurrencyServiceImpl(IGameEventService& events, IPrefsService& prefs) : events(events), prefs(prefs) {}

    int GetMoney() const override;
    void EarnMoney(int amount) override;
    void SpendMoney(int amount) override;
    int GetStars() const override;
    void EarnStars(int amount) override;
    void SpendStars(int amount) override;
    int GetKeys() const override;
    void EarnKeys(int amount) override;
    void SpendKeys(int amount) override;
    int GetHammers() const override;
    void EarnHammers(int amount) override;
    void SpendHammers(int amount) override;

private:
    void Earn(const std::string& key, int amount);
    void Spend(const std::string& key, int amount);

    // Neither is owned; both have to outlive this object.
    IGameEventService& events;
    IPrefsService& prefs;
};

}  // namespace Tambrel
