#pragma once

namespace Tambrel {

// What the player has to spend. Money is what the screens call tickets.
// Spending more than is there is an error and spends nothing.
class ICurrencyService {
public:
    virtual ~ICurrencyService() = default;

    virtual int GetMoney() const = 0;
    virtual void EarnMoney(int amount) = 0;
    virtual void SpendMoney(int amount) = 0;

    virtual int GetStars() const = 0;
    virtual void EarnStars(int amount) = 0;
    virtual void SpendStars(int amount) = 0;

    virtual int GetKeys() const = 0;
    virtual void EarnKeys(int amount) = 0;
    virtual void SpendKeys(int amount) = 0;

    virtual int GetHammers() const = 0;
    virtual void EarnHammers(int amount) = 0;
    virtual void SpendHammers(int amount) = 0;
};

}  // namespace Tambrel
