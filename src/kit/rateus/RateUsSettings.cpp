#include "kit/rateus/RateUsSettings.h"

#include "framework/state/CustomPrefs.h"

using namespace Engine;
using namespace Tambrel;

namespace Kit {

void RateUsSettings::Describe(Describer<RateUsSettings>& type) {
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(RateUsSettings, urlIos, urlAndroid);
}
ENGINE_REGISTER(RateUsSettings);

bool RateUsSettings::WasGameRated() const { return CustomPrefs::GetBool(WasGameRatedKey); }
void RateUsSettings::SetWasGameRated(bool rated) { CustomPrefs::SetBool(WasGameRatedKey, rated); }
bool RateUsSettings::WasGameRateShown() const { return CustomPrefs::GetBool(WasRateUsShownKey); }
void RateUsSettings::SetWasGameRateShown(bool shown) { CustomPrefs::SetBool(WasRateUsShownKey, shown); }

}  // namespace Kit
