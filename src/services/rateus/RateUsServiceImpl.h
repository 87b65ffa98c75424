/*
 * Declares a rating service with two sides: the game asks it to show the popup, and the kit's
 * popup gets the same object as the place where its state is kept.
 */
#pragma once
#include "kit/rateus/IRateUsPersistence.h"

namespace Tambrel {

class IPlayerDataService;
class IPrefsService;

// Asks players for a rating, once and not too early.
class IRateUsService {
public:
    virtual ~IRateUsService() = default;
    virtual bool TryShowRateUs() = 0;
};

class RateUsServiceImpl final : public IRateUsService, public Kit::IRateUsPersistence {
public:
    RateUsServiceImpl(IPrefsService& prefs, IPlayerDataService& player) : prefs(prefs), player(player) {}

    bool TryShowRateUs() override;
    bool WasRateUsShown() const override;
    void SetRateUsShown() override;
    void SetGameRated() override;

private:
    // Neither is owned; both have to outlive the service.
    IPrefsService& prefs;
    IPlayerDataService& player;
};

}  // namespace Tambrel
