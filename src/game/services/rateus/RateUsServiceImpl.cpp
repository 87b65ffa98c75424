/*
 * Decides whether to ask for a rating and remembers the answer in the preferences, passing itself
 * to the popup as its memory.
 */
#include "game/services/rateus/RateUsServiceImpl.h"

#include "framework/services/Services.h"
#include "game/services/abtests/AbTestData.h"
#include "game/services/player/IPlayerDataService.h"
#include "game/services/prefs/IPrefsService.h"
#include "game/services/prefs/PrefsKeys.h"

namespace Tambrel {

bool RateUsServiceImpl::TryShowRateUs() {
    // The level must be above the minimum: with a minimum of 5, level 5 is refused and level 6
    // passes.
    if (player.CurrentLevel() <= AbTestData::Instance().minLevelForRateUsShowing || WasRateUsShown()) return false;
    IRateUsPopup* popup = Services::GetService<IRateUsPopup>();
    if (!popup) return false;
    // Marked only once a popup is found, so that a missing one doesn't use up the single chance.
    SetRateUsShown();
    popup->Show(*this);
    return true;
}

bool RateUsServiceImpl::WasRateUsShown() const { return prefs.GetBool(PrefsKeys::RateUs::WasRateUsShown, false); }
void RateUsServiceImpl::SetRateUsShown() { prefs.SetBool(PrefsKeys::RateUs::WasRateUsShown, true); }
void RateUsServiceImpl::SetGameRated() { prefs.SetBool(PrefsKeys::RateUs::WasRated, true); }

}  // namespace Tambrel
