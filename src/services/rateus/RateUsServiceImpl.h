#pragma once
#include "services/rateus/IRateUsService.h"
#include "ui/kit/rateus/IRateUsPersistence.h"

namespace Tambrel {

class IPlayerDataService;
class IPrefsService;

class RateUsServiceImpl final : public IRateUsService, public Kit::IRateUsPersistence {
public:
    RateUsServiceImpl(IPrefsService& prefs, IPlayerDataService& player) : prefs(prefs), player(player) {}

    bool TryShowRateUs() override;
    bool WasRateUsShown() const override;
    void SetRateUsShown() override;
    void SetGameRated() override;

private:
    IPrefsService& prefs;
    IPlayerDataService& player;
};

}  // namespace Tambrel
