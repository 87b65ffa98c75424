/*
 * Holds back the rating popup until the player is far enough, and remembers for it what has
 * happened.
 */
#include "services/rateus/RateUsServiceImpl.h"

#include "kit/rateus/RateUsPopup.h"
#include "services/abtests/AbTestData.h"
#include "services/player/IPlayerDataService.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"

namespace Tambrel {

bool RateUsServiceImpl::TryShowRateUs() {
    // The level has to be above the limit: with a limit of 5 the popup is first tried on level 6.
    // Up to then Show isn't called at all.
    return player.CurrentLevel() > AbTestData::Instance().minLevelForRateUsShowing && Kit::RateUsPopup::Show(*this);
}

bool RateUsServiceImpl::WasRateUsShown() const { return prefs.GetBool(PrefsKeys::RateUs::WasRateUsShown, false); }
void RateUsServiceImpl::SetRateUsShown() { prefs.SetBool(PrefsKeys::RateUs::WasRateUsShown, true); }
void RateUsServiceImpl::SetGameRated() { prefs.SetBool(PrefsKeys::RateUs::WasRated, true); }

}  // namespace Tambrel
